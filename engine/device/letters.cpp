#include "engine/device/letters.h"

#include "engine/log.h"

#include <fontconfig/fontconfig.h>
#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>

namespace {

FT_Library library() {
    static FT_Library lib = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made)) log_line("The letters' library does not start: there will be no texts");
        return made;
    }();
    return lib;
}

// One font file, opened when its first letter is wanted.
struct font_file {
    std::string path;
    int index = 0;
    std::unique_ptr<FcCharSet, void (*)(FcCharSet*)> letters{nullptr, FcCharSetDestroy};
    FT_Face face = nullptr;
    bool tried = false;

    FT_Face open() {
        if (!tried && library() && FT_New_Face(library(), path.c_str(), index, &face)) {
            face = nullptr;
            log_once(path + ": this font can't be read");
        }
        tried = true;
        return face && FT_IS_SCALABLE(face) ? face : nullptr;
    }
};

struct real_typeface : typeface {
    std::vector<font_file> files;            // in order of preference
    std::vector<float> advances;             // by letter; below 0: not asked for yet

    explicit real_typeface(const std::vector<std::string>& families);
    void add(FcPattern* found);
    font_file* file_with(char32_t c);
    double advance(char32_t c) override;
    double measure(char32_t c);
};

bool same_family(FcPattern* a, FcPattern* b) {
    FcChar8 *wanted = nullptr, *name = nullptr;
    if (FcPatternGetString(a, FC_FAMILY, 0, &wanted) != FcResultMatch) return false;
    for (int i = 0; FcPatternGetString(b, FC_FAMILY, i, &name) == FcResultMatch; ++i)
        if (!FcStrCmpIgnoreCase(wanted, name)) return true;
    return false;
}

// The families that are installed come first, in their order; then whatever else resembles the first one.
real_typeface::real_typeface(const std::vector<std::string>& families) {
    FcPattern* first = nullptr;
    for (const std::string& name : families) {
        FcPattern* asked = FcNameParse(reinterpret_cast<const FcChar8*>(name.c_str()));
        if (!asked) continue;
        FcPattern* wanted = FcPatternDuplicate(asked);
        FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
        FcDefaultSubstitute(wanted);
        FcResult result;
        if (FcPattern* found = FcFontMatch(nullptr, wanted, &result)) {
            if (same_family(asked, found)) add(found);
            FcPatternDestroy(found);
        }
        FcPatternDestroy(asked);
        if (first) FcPatternDestroy(wanted);
        else first = wanted;
    }
    if (!first) first = FcPatternCreate(), FcDefaultSubstitute(first);
    FcResult result;
    if (FcFontSet* rest = FcFontSort(nullptr, first, FcTrue, nullptr, &result)) {
        for (int i = 0; i < rest->nfont; ++i) add(rest->fonts[i]);
        FcFontSetDestroy(rest);
    }
    FcPatternDestroy(first);

    for (font_file& f : files)
        if (FT_Face face = f.open()) {
            double em = face->units_per_EM;
            ascent = face->ascender / em;
            line_height = face->height / em;
            return;
        }
    log_once("No font is installed: texts can't be seen");
}

void real_typeface::add(FcPattern* found) {
    FcChar8* path = nullptr;
    FcCharSet* letters = nullptr;
    font_file f;
    if (FcPatternGetString(found, FC_FILE, 0, &path) != FcResultMatch) return;
    f.path = reinterpret_cast<const char*>(path);
    FcPatternGetInteger(found, FC_INDEX, 0, &f.index);
    if (FcPatternGetCharSet(found, FC_CHARSET, 0, &letters) == FcResultMatch) f.letters.reset(FcCharSetCopy(letters));
    files.push_back(std::move(f));
}

// The first file that has the letter, else the first one: it draws its sign for "missing".
font_file* real_typeface::file_with(char32_t c) {
    font_file* any = nullptr;
    for (font_file& f : files) {
        if (any && !(f.letters && FcCharSetHasChar(f.letters.get(), c))) continue;
        if (FT_Face face = f.open()) {
            if (FT_Get_Char_Index(face, c)) return &f;
            if (!any) any = &f;
        }
    }
    return any;
}

double real_typeface::measure(char32_t c) {
    if (c < ' ') return 0;
    if (c == U'i') c = small_i;
    if (c == U'…' && dots_on_the_line) return 3 * advance(U'.');
    font_file* f = file_with(c);
    if (!f || FT_Load_Glyph(f->face, FT_Get_Char_Index(f->face, c), FT_LOAD_NO_SCALE)) return .5;
    return double(f->face->glyph->advance.x) / f->face->units_per_EM;
}

double real_typeface::advance(char32_t c) {
    if (c > 0xffff) return measure(c);
    if (c >= advances.size()) advances.resize(c + 1, -1.f);
    if (advances[c] < 0) advances[c] = static_cast<float>(measure(c));
    return advances[c];
}

}  // namespace

typeface& typeface_of(const std::vector<std::string>& families) {
    static const struct fonts_of_the_system { ~fonts_of_the_system() { FcFini(); } } ends_last;
    static std::map<std::vector<std::string>, std::unique_ptr<real_typeface>> known;
    std::unique_ptr<real_typeface>& face = known[families];
    if (!face) face = std::make_unique<real_typeface>(families);
    return *face;
}

namespace {

letter_picture three_full_stops(typeface& in, double pixel_width, double pixel_height) {
    const letter_picture dot = draw_letter(in, U'.', pixel_width, pixel_height);
    const double apart = in.advance(U'.') * pixel_width;
    letter_picture out{dot.width + static_cast<int>(std::lround(2 * apart)), dot.height, dot.left, dot.top, {}};
    out.cover.resize(std::size_t(out.width) * out.height);
    for (int n = 0; n < 3; ++n)
        for (int y = 0; y < dot.height; ++y)
            for (int x = 0; x < dot.width; ++x) {
                unsigned char& there = out.cover[std::size_t(y) * out.width + std::lround(n * apart) + x];
                there = std::max(there, dot.cover[std::size_t(y) * dot.width + x]);
            }
    return out;
}

}  // namespace

letter_picture draw_letter(typeface& in, char32_t c, double pixel_width, double pixel_height) {
    if (c == U'…' && in.dots_on_the_line) return three_full_stops(in, pixel_width, pixel_height);
    letter_picture out;
    if (c == U'i') c = in.small_i;
    font_file* f = c < ' ' ? nullptr : static_cast<real_typeface&>(in).file_with(c);
    if (!f || FT_Set_Char_Size(f->face, std::lround(pixel_width * 64), std::lround(pixel_height * 64), 72, 72))
        return out;
    if (FT_Load_Glyph(f->face, FT_Get_Char_Index(f->face, c), FT_LOAD_RENDER | FT_LOAD_NO_HINTING)) return out;
    const FT_GlyphSlot slot = f->face->glyph;
    const FT_Bitmap& bits = slot->bitmap;
    if (bits.pixel_mode != FT_PIXEL_MODE_GRAY) return out;
    out.width = static_cast<int>(bits.width), out.height = static_cast<int>(bits.rows);
    out.left = slot->bitmap_left, out.top = slot->bitmap_top;
    for (int y = 0; y < out.height; ++y) {
        const unsigned char* row = bits.buffer + std::ptrdiff_t(y) * bits.pitch;
        out.cover.insert(out.cover.end(), row, row + out.width);
    }
    return out;
}
