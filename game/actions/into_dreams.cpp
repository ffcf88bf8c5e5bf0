// How he comes into a dream, and what opens the way out of it. What happens in between stands in the file of each mind.
#include "game/actions/forms.h"

namespace {

const action_chapter arrivals{
    {437, {he_appears(to_the_left)}},
    {439, {he_appears(to_the_right)}},
};

// One for each dream. Ken's are in his own file; out of his lie a fan leads, out of Josh's uncertainty the giant, and out of the
// partner's dream she herself.
const action_chapter portals{
    {442, {exit_portal(1118)}}, {443, {exit_portal(830)}},                                      // Josh: truth, lie
    {436, {exit_portal(1403)}}, {438, {exit_portal(1167)}}, {441, {exit_portal(1584)}},         // Adam: truth, uncertainty, lie
    {549, {exit_portal(1295)}}, {540, {exit_portal(627)}},  {529, {exit_portal(919)}},          // Sean
    {538, {exit_portal(346)}},  {521, {exit_portal(710)}},  {566, {exit_portal(1212)}},         // Olivia
    {490, {exit_portal(1528)}}, {478, {exit_portal(1657)}}, {485, {exit_portal(1453)}},         // Zozi
    {454, {exit_portal(1373)}}, {459, {exit_portal(447)}},  {467, {exit_portal(1362)}},         // Eliot
    {695, {exit_portal(394)}},  {688, {exit_portal(1503)}}, {691, {exit_portal(356)}},          // Reuben
    {617, {exit_portal(1518)}}, {600, {exit_portal(1505)}}, {885, {exit_portal(436)}},          // Robin
    {593, {exit_portal(1593)}}, {622, {exit_portal(1252)}}, {608, {exit_portal(1696)}},         // Paul
    {665, {exit_portal(1514)}}, {666, {exit_portal(1467)}}, {876, {exit_portal(929)}},          // Benji
    {671, {exit_portal(945)}},  {657, {exit_portal(594)}},  {934, {exit_portal(386)}},          // Alex
    {663, {exit_portal(1570)}}, {897, {exit_portal(1284)}}, {890, {exit_portal(1533)}},         // Zach
    {701, {exit_portal(1665)}}, {706, {exit_portal(1532)}}, {937, {exit_portal(616)}},          // Coop
    {632, {exit_portal(2100)}}, {902, {exit_portal(1595)}}, {927, {exit_portal(1545)}},         // the cat: truth, behind the doors of lie and uncertainty
};

}  // namespace
