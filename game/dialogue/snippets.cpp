#include "game/dialogue/snippets.h"

#include "engine/rows.h"
#include "game/common.h"
#include "game/shell/settings.h"
#include "game/state/state.h"

namespace {

struct snippet {
    sound what;
    bool cuts_in;                   // speaks although another one still sounds
};
constexpr snippet cuts(sound s) { return {s, true}; }
constexpr snippet waits(sound s) { return {s, false}; }

// A speaker's first one has the number 100 * his place in `speakers` + 1.
constexpr snippet quorvin[] = {
    cuts(snippet_qv_ahh_smooth), cuts(snippet_qv_ahha_loud_strong), cuts(snippet_qv_arg_annoyed_sad), cuts(snippet_qv_ha_cocky),
    cuts(snippet_qv_ha_loud), cuts(snippet_qv_ha_realizing), cuts(snippet_qv_haha_laugh_short), waits(snippet_qv_hem_negative),
    waits(snippet_qv_hem_short_harsh), waits(snippet_qv_hm_agressive), waits(snippet_qv_hm_angry),
    waits(snippet_qv_hm_confused), cuts(snippet_qv_hm_neutral_long), waits(snippet_qv_hm_positive),
    cuts(snippet_qv_hm_realize_long), waits(snippet_qv_hm_serious1), waits(snippet_qv_hm_serious2), waits(snippet_qv_hm_strict),
    waits(snippet_qv_hm_thinking1), waits(snippet_qv_hm_thinking2), waits(snippet_qv_hm_thinking3), waits(snippet_qv_oh_quiet),
    waits(snippet_qv_oh_short_deep), cuts(snippet_qv_ooooh_intrieged), waits(snippet_qv_pah_short), cuts(snippet_qv_tha_mean),
    cuts(snippet_qv_ugh_annoyed), waits(snippet_qv_uhm_hesitant), cuts(snippet_qv_uhuh_no1), cuts(snippet_qv_uhuh_no2),
    waits(snippet_qv_um_neutral1), waits(snippet_qv_um_neutral2), cuts(snippet_qv_thought_ahh_smooth),
    cuts(snippet_qv_thought_ha_cocky), cuts(snippet_qv_thought_ha_realizing), waits(snippet_qv_thought_hem_negative),
    waits(snippet_qv_thought_hem_short_harsh), waits(snippet_qv_thought_hm_agressive), waits(snippet_qv_thought_hm_angry),
    waits(snippet_qv_thought_hm_confused), waits(snippet_qv_thought_hm_neutral_long), waits(snippet_qv_thought_hm_positive),
    waits(snippet_qv_thought_hm_realize_long), waits(snippet_qv_thought_hm_serious1), waits(snippet_qv_thought_hm_serious2),
    waits(snippet_qv_thought_hm_strict), waits(snippet_qv_thought_hm_thinking1), waits(snippet_qv_thought_hm_thinking2),
    waits(snippet_qv_thought_hm_thinking3), waits(snippet_qv_thought_oh_quiet), waits(snippet_qv_thought_short_deep),
    cuts(snippet_qv_thought_short_ohhh_intrieged), waits(snippet_qv_thought_short_um_hesitant),
    waits(snippet_qv_thought_short_um_neutral1), waits(snippet_qv_thought_short_um_neutral2),
};
constexpr snippet dadar[] = {
    waits(snippet_dadar_ah_agreeing), cuts(snippet_dadar_ah_realize), cuts(snippet_dadar_he_happy_short),
    waits(snippet_dadar_hm_confused), waits(snippet_dadar_hm_neutral1), waits(snippet_dadar_hm_neutral2),
    waits(snippet_dadar_hm_positive1), waits(snippet_dadar_hm_question), waits(snippet_dadar_hm_short_resolute),
    waits(snippet_dadar_hm_soft), waits(snippet_dadar_hm_understanding), waits(snippet_dadar_hm_veryshort_neutral),
    cuts(snippet_dadar_hrr_angry_short), cuts(snippet_dadar_huh_surprise), cuts(snippet_dadar_laugh_short),
    waits(snippet_dadar_mm_serious_sad), waits(snippet_dadar_oh_neutral), cuts(snippet_dadar_oh_sad_cute),
    waits(snippet_dadar_tah_dislike), cuts(snippet_dadar_uff_strained), waits(snippet_dadar_uh_curious),
    waits(snippet_dadar_uhm_cute), cuts(snippet_dadar_u_hm_yes_agreement), cuts(snippet_dadar_uh_uhm_no_disagree),
};
constexpr snippet josh[] = {
    waits(snippet_josh_ah_interested), waits(snippet_josh_ah_stressed), cuts(snippet_josh_argh_angry),
    waits(snippet_josh_clear_throat), cuts(snippet_josh_clear_throat_long), waits(snippet_josh_he_short_laugh_neutral),
    cuts(snippet_josh_heheha_longlaugh_smirky), waits(snippet_josh_hm_notinterested), cuts(snippet_josh_hmpf_mad),
    cuts(snippet_josh_huh_confused_alerted), waits(snippet_josh_huh_curious), waits(snippet_josh_huh_neutral),
    cuts(snippet_josh_huh_shocked), cuts(snippet_josh_huh_shocked_loud), cuts(snippet_josh_nu_uh_no_loud),
    waits(snippet_josh_oh_neutral), cuts(snippet_josh_sigh_annoyed_loud), waits(snippet_josh_sigh_indifferent),
    cuts(snippet_josh_sigh_sorrow), waits(snippet_josh_sigh_tired), cuts(snippet_josh_small_wimper),
    waits(snippet_josh_um_neutral),
};
constexpr snippet sean[] = {
    cuts(snippet_sean_aarg_scream), cuts(snippet_sean_ahh_big_shout), cuts(snippet_sean_angry_grunt),
    waits(snippet_sean_grunt_quiet), cuts(snippet_sean_grunt_shout), cuts(snippet_sean_ha_shout), cuts(snippet_sean_ha_shout2),
    waits(snippet_sean_hm_bright), waits(snippet_sean_hm_dark), waits(snippet_sean_hm_heavy), waits(snippet_sean_hm_question),
    waits(snippet_sean_hm_question2), waits(snippet_sean_hm_short_neutral), cuts(snippet_sean_huh_confused),
    waits(snippet_sean_huh_quiet_short), waits(snippet_sean_huh_quiet_short2), cuts(snippet_sean_long_laughs),
    cuts(snippet_sean_long_laughs2), cuts(snippet_sean_nu_uh_no), cuts(snippet_sean_oh_neutral),
    cuts(snippet_sean_ooh_learning_positive), cuts(snippet_sean_ooh_long_learning), cuts(snippet_sean_pah_angry),
    cuts(snippet_sean_sigh_annoyed), cuts(snippet_sean_small_laugh), cuts(snippet_sean_small_laugh_mean),
    cuts(snippet_sean_tuh_spiteful), waits(snippet_sean_um_deep), waits(snippet_sean_um_neutral), cuts(snippet_sean_yo),
};
constexpr snippet olivia[] = {
    waits(snippet_olivia_ah_dissapointed), waits(snippet_olivia_ah_neutral), cuts(snippet_olivia_eh_negative),
    waits(snippet_olivia_hm_agreeing), waits(snippet_olivia_hm_neutral), waits(snippet_olivia_hm_neutral_short),
    waits(snippet_olivia_hm_neutral2), waits(snippet_olivia_hm_surprised_question), cuts(snippet_olivia_huh_sad_weak),
    cuts(snippet_olivia_huh_shocked_loud), waits(snippet_olivia_oh_neutral), cuts(snippet_olivia_ohhh_long_realizing),
    cuts(snippet_olivia_pah_angry), cuts(snippet_olivia_short_weep), cuts(snippet_olivia_sigh_long_weak),
    waits(snippet_olivia_sigh_neutral), cuts(snippet_olivia_teh_harsh_short), waits(snippet_olivia_um_long_neutral),
    waits(snippet_olivia_um_weak_sad), cuts(snippet_olivia_weep),
};
constexpr snippet ken[] = {
    cuts(snippet_kenneth_grunt_silly), cuts(snippet_kenneth_ha_angry), cuts(snippet_kenneth_hm_confused_silly),
    waits(snippet_kenneth_hm_neutral), waits(snippet_kenneth_hm_positive), waits(snippet_kenneth_hm_positive2),
    waits(snippet_kenneth_hm_question), waits(snippet_kenneth_hm_quick), cuts(snippet_kenneth_ho_angry),
    cuts(snippet_kenneth_hugh_annoyed), cuts(snippet_kenneth_laugh), cuts(snippet_kenneth_no_long),
    cuts(snippet_kenneth_oh_excited), waits(snippet_kenneth_oh_loud), waits(snippet_kenneth_oh_neutral),
    waits(snippet_kenneth_oh_quiet), cuts(snippet_kenneth_oh_troubled), cuts(snippet_kenneth_oh_troubled_long),
    cuts(snippet_kenneth_oho_realize), cuts(snippet_kenneth_pah_strong), cuts(snippet_kenneth_puke),
    cuts(snippet_kenneth_scared), waits(snippet_kenneth_sigh), cuts(snippet_kenneth_strange_yell),
    cuts(snippet_kenneth_tse_annoyed), waits(snippet_kenneth_um_long),
};
constexpr snippet zozi[] = {
    waits(snippet_zozi_ah_hu_listening), cuts(snippet_zozi_eh_he_smirk), waits(snippet_zozi_eh_negative),
    cuts(snippet_zozi_ha_grumpy), cuts(snippet_zozi_he_darklaugh), waits(snippet_zozi_hm_neutral_positive),
    waits(snippet_zozi_hm_question_positive), cuts(snippet_zozi_hmmm_long), waits(snippet_zozi_huff),
    cuts(snippet_zozi_huh_shocked_short), cuts(snippet_zozi_long_sigh), waits(snippet_zozi_oh_neutral),
    waits(snippet_zozi_ohh_loong), cuts(snippet_zozi_pah_short_quiet), waits(snippet_zozi_sigh),
    waits(snippet_zozi_tuh_negative), waits(snippet_zozi_hm_hm_positive), waits(snippet_zozi_ts_huch_neutral),
};
constexpr snippet eliot[] = {
    cuts(snippet_eliot_ha_angry), waits(snippet_eliot_hm_neutral_annoyed), waits(snippet_eliot_hm_question_annoyed),
    waits(snippet_eliot_hm_question_serious), cuts(snippet_eliot_horror), cuts(snippet_eliot_hrr_angry),
    cuts(snippet_eliot_hrr_long_struggling), waits(snippet_eliot_hu_neutral_short), waits(snippet_eliot_huh_neutral),
    cuts(snippet_eliot_huh_startled), cuts(snippet_eliot_huh_surprised), cuts(snippet_eliot_laugh),
    waits(snippet_eliot_oh_neutral), cuts(snippet_eliot_oh_pityful), waits(snippet_eliot_oh_tired),
    waits(snippet_eliot_sigh_neutral), waits(snippet_eliot_sigh_serious), cuts(snippet_eliot_tuh_annoyed),
    cuts(snippet_eliot_tuh_neutral), cuts(snippet_eliot_ugh_funny), cuts(snippet_eliot_uh_uh_no_harsh),
    cuts(snippet_eliot_uhh_weeping), waits(snippet_eliot_um_distressed), waits(snippet_eliot_um_long_hesitating),
    waits(snippet_eliot_um_neutral),
};
constexpr snippet reuben[] = {
    waits(snippet_reuben_ahh_sigh), waits(snippet_reuben_eh_short_subtle), waits(snippet_reuben_ehm_annoyed_neutral),
    cuts(snippet_reuben_ha_quiet_cocky), waits(snippet_reuben_ha_quiet_short), waits(snippet_reuben_hm_neutral),
    cuts(snippet_reuben_hm_question), waits(snippet_reuben_hm_short), waits(snippet_reuben_huh_annoyed),
    cuts(snippet_reuben_hmm_nasal_funny), cuts(snippet_reuben_hrrr_annoyed), cuts(snippet_reuben_laugh),
    waits(snippet_reuben_oh_neutral), cuts(snippet_reuben_oh_shock), waits(snippet_reuben_sigh_neutral),
    cuts(snippet_reuben_tuh_neutral), waits(snippet_reuben_um_concerned), waits(snippet_reuben_um_neutral),
    waits(snippet_reuben_ummmm_neutral),
};
constexpr snippet adam[] = {
    cuts(snippet_adam_clear_throat), cuts(snippet_adam_cry), cuts(snippet_adam_cry_long), cuts(snippet_adam_cry2),
    waits(snippet_adam_hm_neutral), waits(snippet_adam_hm_neutral2), waits(snippet_adam_hm_quiet),
    waits(snippet_adam_hm_quiet2), waits(snippet_adam_hm_serious), waits(snippet_adam_hm_subtle),
    waits(snippet_adam_hrr_annoyed), cuts(snippet_adam_huh_shock), cuts(snippet_adam_laugh),
    waits(snippet_adam_m_hm_yes_neutral), cuts(snippet_adam_oh_confused), waits(snippet_adam_oh_learning),
    cuts(snippet_adam_sigh_neutral), waits(snippet_adam_sigh_neutral2), waits(snippet_adam_sigh_neutral3),
    waits(snippet_adam_tuh_subtle), cuts(snippet_adam_uh_uhm_no), waits(snippet_adam_um_quiet), waits(snippet_adam_um_short),
};
constexpr snippet robin[] = {
    cuts(snippet_robin_ah_realize), cuts(snippet_robin_cocky_laugh), waits(snippet_robin_em_neutral),
    waits(snippet_robin_grunt_neutral), cuts(snippet_robin_ha_mean), cuts(snippet_robin_hehe_laugh),
    cuts(snippet_robin_hm_long_question), waits(snippet_robin_hm_neutral), waits(snippet_robin_hm_neutral2),
    waits(snippet_robin_hm_rough), cuts(snippet_robin_huh_confused), cuts(snippet_robin_huh_stressed),
    cuts(snippet_robin_muttering), cuts(snippet_robin_no_angry), cuts(snippet_robin_no_simple), cuts(snippet_robin_oh_long_sad),
    waits(snippet_robin_oh_sad), cuts(snippet_robin_oh_shocked), waits(snippet_robin_oh_short), cuts(snippet_robin_pah_angry),
    cuts(snippet_robin_paranoid), cuts(snippet_robin_paranoid2), waits(snippet_robin_sigh), cuts(snippet_robin_tah_cocky),
    cuts(snippet_robin_tah_spiteful), waits(snippet_robin_um_neutral), waits(snippet_robin_um_neutral_short),
    waits(snippet_robin_um_quiet), cuts(snippet_robin_uuch_annoyed), cuts(snippet_robin_weeping_oh),
};
constexpr snippet benji[] = {
    cuts(snippet_benji_amazed), cuts(snippet_benji_ha_neutral), cuts(snippet_benji_ha_strong), waits(snippet_benji_hm_neutral),
    waits(snippet_benji_hm_neutral_confused), waits(snippet_benji_hm_question), waits(snippet_benji_hm_short_understand),
    waits(snippet_benji_hm_thinking_positive), waits(snippet_benji_hu_confused_short), waits(snippet_benji_huch_neutral_short),
    waits(snippet_benji_huh_neutral_question), waits(snippet_benji_huh_neutral_quiet), cuts(snippet_benji_laugh),
    waits(snippet_benji_oh_realize_soft), cuts(snippet_benji_oh_sad), cuts(snippet_benji_oh_strong_realize),
    cuts(snippet_benji_shocked), waits(snippet_benji_sigh_neutral), cuts(snippet_benji_sigh_neutral2),
    cuts(snippet_benji_tsah_condesending), cuts(snippet_benji_uh_um_no), waits(snippet_benji_um_neutral),
    waits(snippet_benji_um_short_objection), cuts(snippet_benji_weep),
};
constexpr snippet alex[] = {
    cuts(snippet_alex_aha_positive), cuts(snippet_alex_ahh_shout), cuts(snippet_alex_ahh_shout2),
    cuts(snippet_alex_grunt_annoyed), cuts(snippet_alex_ha_angry), waits(snippet_alex_hm_neutral_grumpy1),
    waits(snippet_alex_hm_neutral_grumpy2), cuts(snippet_alex_hm_question_neutral), waits(snippet_alex_hm_short_neutral),
    waits(snippet_alex_hm_short_subtle), waits(snippet_alex_huh_neutral), cuts(snippet_alex_laugh),
    cuts(snippet_alex_oh_learning), waits(snippet_alex_oh_neutral), cuts(snippet_alex_oh_question_intrieged),
    waits(snippet_alex_oh_thinking), cuts(snippet_alex_pah_subtle), cuts(snippet_alex_sigh_neutral),
    cuts(snippet_alex_sigh_sad), cuts(snippet_alex_smirk), cuts(snippet_alex_tach_subtle), cuts(snippet_alex_tah_cocky),
    waits(snippet_alex_um_neutral), cuts(snippet_alex_urgh_angry_annoyed),
};
constexpr snippet zach[] = {
    waits(snippet_zach_ahh_neutral), cuts(snippet_zach_cry), cuts(snippet_zach_ha_angry), cuts(snippet_zach_ha_confident),
    waits(snippet_zach_hm_neutral), waits(snippet_zach_hm_positive), waits(snippet_zach_hm_short_understanding),
    waits(snippet_zach_hu_short_neutral), cuts(snippet_zach_hu_short_serious), waits(snippet_zach_huh_shocked_loud),
    cuts(snippet_zach_ja_uh_cute_quiet_yes), cuts(snippet_zach_laugh), waits(snippet_zach_oh_neutral),
    cuts(snippet_zach_oh_worried), waits(snippet_zach_uhm_long_negative), waits(snippet_zach_uhm_worried_short),
    waits(snippet_zach_um_neutral), cuts(snippet_zach_um_question_worry), cuts(snippet_zach_um_weep1),
    cuts(snippet_zach_um_weep2),
};
constexpr snippet justeen[] = {
    cuts(snippet_justine_hm_neutral), cuts(snippet_justine_hm_short), cuts(snippet_justine_huh_question),
    cuts(snippet_justine_tuh),
};
constexpr snippet emilia[] = {
    cuts(snippet_emilia_ahh_fear_long), cuts(snippet_emilia_high_scream), waits(snippet_emilia_hm_accepting),
    waits(snippet_emilia_hm_neutral), waits(snippet_emilia_hm_question), waits(snippet_emilia_hm_uninterested),
    cuts(snippet_emilia_huh_shocked), cuts(snippet_emilia_huh_suprised), waits(snippet_emilia_sigh),
    cuts(snippet_emilia_tsk_negative), cuts(snippet_emilia_uh_uhm_no), cuts(snippet_emilia_um_worried),
    cuts(snippet_emilia_urg_angry), cuts(snippet_emilia_yawn),
};
constexpr snippet marry[] = {
    cuts(snippet_marry_hm_calm), waits(snippet_marry_hm_curious), cuts(snippet_marry_hm_neutral),
    waits(snippet_marry_hm_question), cuts(snippet_marry_hm_short), waits(snippet_marry_laughs), waits(snippet_marry_sigh),
    waits(snippet_marry_tah_excited), waits(snippet_marry_uh_question), cuts(snippet_marry_um_long),
    cuts(snippet_marry_um_subtle),
};
constexpr snippet boyfriend[] = {
    cuts(snippet_boyfriend_tuh),
};
constexpr snippet grandpa[] = {
    cuts(snippet_grandpa_hm_laugh), waits(snippet_grandpa_hm), waits(snippet_grandpa_hm_serious), cuts(snippet_grandpa_mm_soft),
    cuts(snippet_grandpa_uhoh_funny),
};
constexpr snippet killer[] = {
    cuts(snippet_killer_aarr), cuts(snippet_killer_ha), cuts(snippet_killer_haar), cuts(snippet_killer_hehe_long),
    waits(snippet_killer_hehe_short), cuts(snippet_killer_huuaar), waits(snippet_killer_huh),
};
constexpr snippet young_josh[] = {
    cuts(snippet_youngjosh_ha_confident), cuts(snippet_youngjosh_ha_cute), cuts(snippet_youngjosh_ha_tame),
    cuts(snippet_youngjosh_hm_positive), cuts(snippet_youngjosh_laugh),
};
constexpr snippet kaia[] = {
    cuts(snippet_kaia_ha_angry), waits(snippet_kaia_hm_dark), waits(snippet_kaia_hu_confused), waits(snippet_kaia_huch_neutral),
    waits(snippet_kaia_mm_dry), cuts(snippet_kaia_oh_soft), cuts(snippet_kaia_pah_angry), waits(snippet_kaia_sigh),
    cuts(snippet_kaia_sigh_positive), cuts(snippet_kaia_slight_laugh), waits(snippet_kaia_um_angry),
    waits(snippet_kaia_um_neutral), cuts(snippet_kaia_urg_annoyed),
};
constexpr snippet young_paul[] = {
    cuts(snippet_youngpaul_aha_positive), cuts(snippet_youngpaul_ahh_neutral), waits(snippet_youngpaul_he_neutral),
    waits(snippet_youngpaul_hm_neutral), waits(snippet_youngpaul_hm_positive), cuts(snippet_youngpaul_laugh),
    cuts(snippet_youngpaul_sigh), cuts(snippet_youngpaul_suffer1), cuts(snippet_youngpaul_suffer2),
    cuts(snippet_youngpaul_suffer3), cuts(snippet_youngpaul_suffer4), cuts(snippet_youngpaul_tah_excited),
    waits(snippet_youngpaul_um_neutral), cuts(snippet_youngpaul_uum_long),
};
constexpr snippet gracie[] = {
    waits(snippet_gracie_breath_neutral), cuts(snippet_gracie_hah_annoyed), cuts(snippet_gracie_hick),
    cuts(snippet_gracie_hick_2), waits(snippet_gracie_hmm_neutral), cuts(snippet_gracie_huh_annoyed),
    cuts(snippet_gracie_laugh_crazy), cuts(snippet_gracie_pah), cuts(snippet_gracie_raah_angry),
    cuts(snippet_gracie_soft_laugh), cuts(snippet_gracie_tsa_annoyed), waits(snippet_gracie_uh_uhm_no),
    cuts(snippet_gracie_urgh_angry), cuts(snippet_gracie_yeah_soft),
};
constexpr snippet rebecca[] = {
    cuts(snippet_rebecca_grr_angry), cuts(snippet_rebecca_ha_confrontational), waits(snippet_rebecca_hm_neutral),
    waits(snippet_rebecca_hm_neutral_2), cuts(snippet_rebecca_hm_question), cuts(snippet_rebecca_huh_neutral),
    cuts(snippet_rebecca_huh_snarky), cuts(snippet_rebecca_huh_snarky_2), waits(snippet_rebecca_hum_neutral),
    cuts(snippet_rebecca_sigh_neutral), cuts(snippet_rebecca_sigh_long), waits(snippet_rebecca_um_neutral),
    waits(snippet_rebecca_um_neutral),              // again: she has thirteen numbers and twelve sounds
};
constexpr snippet young_robin[] = {
    cuts(snippet_youngrobin_cry), cuts(snippet_youngrobin_hm_cold), cuts(snippet_youngrobin_hm_neutral),
    cuts(snippet_youngrobin_hu_angry), cuts(snippet_youngrobin_hu_shock), cuts(snippet_youngrobin_pah_angry),
    cuts(snippet_youngrobin_tzu_angry), cuts(snippet_youngrobin_weep),
};
constexpr snippet young_rebecca[] = {
    cuts(snippet_younrebecca_oh), cuts(snippet_younrebecca_oh_girly), cuts(snippet_younrebecca_uh_neutral),
    cuts(snippet_younrebecca_uhh_unsure), cuts(snippet_younrebecca_um_neutral),
};
constexpr snippet chief[] = {
    cuts(snippet_chief_ah_long), cuts(snippet_chief_ah_short_neutral), waits(snippet_chief_hm_positive),
    waits(snippet_chief_hm_question), cuts(snippet_chief_hmm_long_soft), cuts(snippet_chief_mm_long),
    cuts(snippet_chief_oh_short_neutral),
};
constexpr snippet teenage_zach[] = {
    cuts(snippet_teenzach_ah_angry), cuts(snippet_teenzach_hu_confused), cuts(snippet_teenzach_pah),
};
constexpr snippet young_alex[] = {
    cuts(snippet_youngalex_ah), cuts(snippet_youngalex_huh), cuts(snippet_youngalex_um),
};
constexpr std::span<const snippet> speakers[] = {
    quorvin, dadar, josh, sean, olivia, ken, zozi, eliot, reuben, adam, robin, benji, alex, zach, justeen, emilia,
    marry, boyfriend, grandpa, killer, young_josh, kaia, young_paul, gracie, rebecca, young_robin, young_rebecca, chief,
    teenage_zach, young_alex,
};
constexpr int thoughts[] = {36, 37, 42, 44, 45, 46, 47, 48, 49, 50, 51, 54, 55};

const snippet* find(int id) {
    if (id < 1 || id / 100 >= static_cast<int>(std::size(speakers))) return nullptr;
    const auto& own = speakers[id / 100];
    const int place = id % 100 - 1;
    return place >= 0 && place < static_cast<int>(own.size()) ? &own[place] : nullptr;
}

}  // namespace

void scr_play_snippet(int id) {
    if (id == any_thought) id = thoughts[random_whole(0, static_cast<int>(std::size(thoughts)) - 1)];
    const snippet* s = find(id);
    if (!s) return;
    // Beside the typewriter, a third of those who wait their turn let it pass.
    const bool lets_pass = audio.playing(session.sound_snippet) || (settings.speechsounds != 2 && random_whole(0, 2) == 2);
    if (!s->cuts_in && lets_pass) return;
    audio.stop(session.sound_snippet);
    session.sound_snippet = audio.play(s->what, 7);
}

int snippet_number(std::string_view name) {
    constexpr std::string_view all_begin_with = "snippet_";
    for (int speaker = 0; const auto& own : speakers) {
        for (int place = 0; place < static_cast<int>(own.size()); ++place)
            if (own[place].what.name().substr(all_begin_with.size()) == name) return 100 * speaker + place + 1;
        ++speaker;
    }
    return 0;
}

void read_spoken(std::string_view written, int& voice, std::string& words) {
    const auto end = written.starts_with('(') ? written.find(')') : written.npos;
    const bool has_voice = end != written.npos && written.find_first_of(" .!?") > end;
    words = with_line_breaks(has_voice ? trimmed(written.substr(end + 1)) : written);
    if (!has_voice) return;
    const std::string_view name = written.substr(1, end - 1);
    voice = snippet_number(name);
    if (!voice) throw wrong_row{"there is no voice snippet " + std::string(name)};
}
