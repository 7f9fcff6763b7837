/*
 * Turns a text and its style into lines, sizes and finally pixels. The constructor limits the
 * style, splits the text into paragraphs, gets each one shaped from a cache and breaks it into
 * lines; then it derives the size and the ink rectangle, which is all that measuring needs. paint
 * draws those lines later with FreeType into coverage masks. Shaped texts hold lengths as parts of
 * the font size, so one entry serves every size. The caches, the shaping buffer and the open faces
 * are shared without a lock.
 */
#include "Engine/Text/TextLayout.h"

#include "Engine/Platform/Unicode.h"
#include "Engine/Text/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include <hb-ft.h>
#include <raqm.h>

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <utility>

namespace engine
{
namespace
{
/// Texts are shaped once, at this size, and scaled from there. So widths grow evenly with the font size.
constexpr int shapingPixels = 1024;
// Shaping counts in 64ths of a pixel, so an em is 64 * 1024 = 65536 units, and an advance of 32768
// becomes 0.5.
constexpr float shapingUnit = 1.0f / (64 * shapingPixels);

/// Texts remembered in each of two generations.
constexpr size_t rememberedTexts = 4096;
// In points. What reaches further is cut.
constexpr float largestFont = 1000;
// Bounds the sides of the box and of the ink rectangle, and with them the memory that paint takes.
constexpr float largestBox = 8192;
constexpr float largestStroke = 100;

// One such character sends the whole text through shapeBothWays.
bool isRightToLeft(char32_t c)
{
    return (c >= 0x590 && c < 0x900) || (c >= 0xFB1D && c < 0xFE00) || (c >= 0xFE70 && c < 0xFF00);
}

// Digits, spaces and ASCII punctuation are no letters, so "12: " before an Arabic word leaves the
// paragraph right to left.
bool isLetter(char32_t c)
{
    return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || (c >= 0xC0 && c < 0x2000) || c >= 0x2C00;
}

/// As the first letter decides.
bool startsRightToLeft(const std::u32string& text)
{
    const auto first = std::find_if(text.begin(), text.end(), isLetter);
    return first != text.end() && isRightToLeft(*first);
}

/// Chinese characters, Japanese syllables and their punctuation: lines may end between any two of them.
bool isIdeographic(char32_t c)
{
    return (c >= 0x2E80 && c < 0xA4D0) || (c >= 0xF900 && c < 0xFB00) || (c >= 0xFF00 && c < 0xFF70) ||
           (c >= 0x20000 && c < 0x30000);
}

// Closing marks, small stops and the long-vowel sign stay with the character before them.
bool mayStartLine(char32_t c)
{
    return std::u32string_view(U"、。，．・：；？！）」』】〕〉》ー々”’,.:;?!)").find(c) == std::u32string_view::npos;
}

bool mayEndLine(char32_t c)
{
    return std::u32string_view(U"（「『【〔〈《“‘(").find(c) == std::u32string_view::npos;
}

bool mayBreakBetween(char32_t a, char32_t b)
{
    // A break comes after the last space of a run, so the spaces stay at the end of the line
    // before.
    if (a == ' ')
        return b != ' ';
    return (isIdeographic(a) || isIdeographic(b)) && b != ' ' && mayEndLine(a) && mayStartLine(b);
}

/// Marks and joiners that belong to the character before them, and so to its face.
bool isMark(char32_t c)
{
    return (c >= 0x300 && c < 0x370) || (c >= 0x200B && c < 0x2010) || (c >= 0xFE00 && c < 0xFE10) ||
           (c >= 0x20D0 && c < 0x2100);
}

/// Calls with the face, the begin and the length of each piece that one face draws.
template <class Piece> void forEachFace(const std::u32string& text, Font& font, Piece piece)
{
    // The text must not be empty, as text[0] is read at once.
    size_t begin = 0;
    FT_Face face = font.faceFor(text[0]);
    for (size_t i = 1; i <= text.size(); ++i)
    {
        // The null past the end differs from the last face and so sends off the final piece. That
        // relies on real faces being non-null, which shape makes sure of by asking for the space
        // first.
        FT_Face next = i == text.size() ? nullptr : isMark(text[i]) ? face : font.faceFor(text[i]);
        if (next == face)
            continue;
        piece(face, begin, i - begin);
        begin = i;
        face = next;
    }
}

// Appends a glyph at the current width, so glyphs must come in the order in which they stand from
// left to right. The advance is booked on the first character of the glyph's cluster: if "fi"
// becomes one glyph, "f" gets all of it and "i" keeps 0, which breakWhereFull reads as belonging
// to "f".
void add(ShapedText& shaped, FT_Face face, unsigned index, unsigned character, int advance, int x, int y)
{
    shaped.glyphs.push_back({face, index, shaped.width + x * shapingUnit, y * shapingUnit});
    shaped.advances[std::min<size_t>(character, shaped.text.size() - 1)] += advance * shapingUnit;
    shaped.width += advance * shapingUnit;
}

/// Made once for each face: reading its tables takes longer than shaping a text.
hb_font_t* shapingFont(FT_Face face)
{
    static auto& fonts = *new std::unordered_map<FT_Face, hb_font_t*>;
    hb_font_t*& font = fonts[face];
    if (!font)
    {
        // Built from the font's tables, not from the face's current size, so Pen may resize the
        // face without touching the widths measured here.
        hb_face_t* tables = hb_ft_face_create_referenced(face);
        font = hb_font_create(tables);
        // The font holds its own reference to the tables; this gives up ours.
        hb_face_destroy(tables);
        hb_font_set_scale(font, 64 * shapingPixels, 64 * shapingPixels);
    }
    return font;
}

void shapeLeftToRight(ShapedText& shaped, Font& font)
{
    static hb_buffer_t* const buffer = hb_buffer_create();
    forEachFace(shaped.text, font,
                [&](FT_Face face, size_t begin, size_t length)
                {
                    hb_buffer_clear_contents(buffer);
                    // The whole text is passed with a range in it, so letters at the edges of a
                    // piece see their neighbours, and the clusters count from the start of the
                    // text, as add expects.
                    hb_buffer_add_utf32(buffer, reinterpret_cast<const uint32_t*>(shaped.text.data()),
                                        static_cast<int>(shaped.text.size()), begin, static_cast<int>(length));
                    hb_buffer_guess_segment_properties(buffer);
                    // Set after the guess, which would also choose a direction. add needs the
                    // glyphs from left to right.
                    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
                    hb_shape(shapingFont(face), buffer, nullptr, 0);

                    unsigned count = 0;
                    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
                    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, nullptr);
                    for (unsigned i = 0; i < count; ++i)
                        add(shaped, face, infos[i].codepoint, infos[i].cluster, places[i].x_advance, places[i].x_offset,
                            places[i].y_offset);
                });
}

void shapeBothWays(ShapedText& shaped, Font& font)
{
    const std::unique_ptr<raqm_t, void (*)(raqm_t*)> raqm(raqm_create(), raqm_destroy);
    raqm_set_text(raqm.get(), reinterpret_cast<const uint32_t*>(shaped.text.data()), shaped.text.size());
    raqm_set_par_direction(raqm.get(), shaped.rightToLeft ? RAQM_DIRECTION_RTL : RAQM_DIRECTION_LTR);
    // Without hinting the advances aren't fitted to pixels at the shaping size and can be scaled
    // to any other.
    raqm_set_freetype_load_flags(raqm.get(), FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP);
    forEachFace(shaped.text, font,
                [&](FT_Face face, size_t begin, size_t length)
                {
                    // Raqm measures at the face's current size, which Pen may have changed since.
                    // It has to be the shaping size for shapingUnit to fit.
                    FT_Set_Pixel_Sizes(face, 0, shapingPixels);
                    raqm_set_freetype_face_range(raqm.get(), face, begin, length);
                });
    // On failure the text keeps its characters but has no glyphs and no width.
    if (!raqm_layout(raqm.get()))
        return;

    size_t count = 0;
    const raqm_glyph_t* glyphs = raqm_get_glyphs(raqm.get(), &count);
    // Raqm returns the glyphs in the order seen on screen, also for right-to-left runs, so add can
    // simply move on.
    for (const raqm_glyph_t* glyph = glyphs; glyph != glyphs + count; ++glyph)
        add(shaped, glyph->ftface, glyph->index, glyph->cluster, glyph->x_advance, glyph->x_offset, glyph->y_offset);
}

ShapedText shape(std::u32string text, Font& font, bool rightToLeft)
{
    static_assert(sizeof(char32_t) == sizeof(uint32_t));
    ShapedText shaped;
    shaped.text = std::move(text);
    shaped.advances.resize(shaped.text.size());
    shaped.rightToLeft = rightToLeft;
    // No face for the space means that there is no font at all. The advances are sized already, so
    // breaking lines over such a text still works.
    if (shaped.text.empty() || !font.faceFor(' '))
        return shaped;
    if (std::any_of(shaped.text.begin(), shaped.text.end(), isRightToLeft))
        shapeBothWays(shaped, font);
    else
        shapeLeftToRight(shaped, font);
    return shaped;
}

/// Panels measure and show the same texts over and over, at many sizes.
std::shared_ptr<const ShapedText> shapedText(std::u32string text, const std::string& fontName, bool rightToLeft)
{
    using Texts = std::unordered_map<std::u32string, std::shared_ptr<const ShapedText>>;
    struct Memory
    {
        Texts recent, older;
    };
    static auto& memory = *new std::unordered_map<std::string, Memory>;

    // The same text can be needed in both directions, for instance a number in an Arabic
    // paragraph, so each direction has its own memory.
    Memory& known = memory[rightToLeft ? fontName + "<" : fontName];
    if (const auto found = known.recent.find(text); found != known.recent.end())
        return found->second;

    // When the recent generation is full it becomes the older one, and the former older one is
    // dropped. Texts still in use move back to recent at their next lookup, so only those unused
    // for a whole generation are shaped again.
    if (known.recent.size() >= rememberedTexts)
        known.older = std::exchange(known.recent, {});
    // Has to precede the move of the text below, as it copies the text for its key.
    std::shared_ptr<const ShapedText>& entry = known.recent[text];
    if (const auto found = known.older.find(text); found != known.older.end())
        entry = found->second;
    else
        entry = std::make_shared<const ShapedText>(shape(std::move(text), Font::named(fontName), rightToLeft));
    return entry;
}

std::vector<std::u32string> paragraphs(const std::string& text)
{
    // There is one paragraph from the start, so "a\n" gives two, the second empty. An empty
    // paragraph still becomes a line and takes its height.
    std::vector<std::u32string> found(1);
    for (const char32_t c : toUtf32(text))
    {
        if (c == '\n')
            found.emplace_back();
        else if (c != '\r')
            found.back() += c == '\t' ? U' ' : c;
    }
    return found;
}

/// A line: characters of its paragraph, and how wide they are in points.
struct Piece
{
    size_t begin = 0;
    size_t end = 0;
    float width = 0;
};

/// Each line takes as many words as there is room for.
std::vector<Piece> breakWhereFull(const ShapedText& paragraph, float fontSize, float room)
{
    const std::u32string& text = paragraph.text;
    if (room <= 0 || paragraph.width * fontSize <= room)
        return {{0, text.size(), paragraph.width * fontSize}};

    // Widths run up to a character; spaces at the end of a line don't count.
    std::vector<Piece> lines;
    // With characters 10 wide and room for 50, "aa bb cc" runs over at the first "c", where width
    // is 70. The last break is at 6 with 50 of ink, so the lines are 0 to 6, 50 wide, and 6 to 8,
    // 20 wide.
    size_t begin = 0, lastBreak = 0;
    float width = 0, widthAtBreak = 0, inkWidth = 0;
    for (size_t i = 0; i < text.size(); ++i)
    {
        if (i > begin && mayBreakBetween(text[i - 1], text[i]))
        {
            lastBreak = i;
            widthAtBreak = inkWidth;
        }
        width += paragraph.advances[i] * fontSize;
        const bool isSpace = text[i] == ' ';
        const bool belongsToLast = paragraph.advances[i] == 0;
        // Spaces may hang over the edge, and a character without an advance stays with its
        // cluster. The first character of a line is taken even if it is too wide; otherwise the
        // line would be empty and the loop would not end.
        if (isSpace || belongsToLast || i == begin || width <= room)
        {
            if (!isSpace)
                inkWidth = width;
            continue;
        }

        // With no break since the line began, the word itself is cut before the character that ran
        // over.
        const bool atWord = lastBreak > begin;
        const size_t end = atWord ? lastBreak : i;
        lines.push_back({begin, end, atWord ? widthAtBreak : inkWidth});
        begin = end;
        width = inkWidth = 0;
        // The loop's increment leads to the first character of the new line, and what followed the
        // break is measured again.
        i = end - 1;
    }
    lines.push_back({begin, text.size(), inkWidth});
    return lines;
}

/// As many lines, but about equally long: no single word is left for the last one. For that, the room is halved towards
/// the narrowest one in which they fit.
std::vector<Piece> breakEvenly(const ShapedText& paragraph, float fontSize, float room)
{
    const std::u32string& text = paragraph.text;
    std::vector<Piece> lines = breakWhereFull(paragraph, fontSize, room);
    constexpr int steps = 6;
    // A single line leaves both bounds equal and skips the search. Otherwise room 100 starts
    // between 50 and 100 and tries 75: if that fits, 62.5 is next, else 87.5. Six steps bring the
    // bounds within 0.8 of each other.
    float tooNarrow = lines.size() > 1 ? room / 2 : room;
    for (int i = 0; i < steps && tooNarrow < room; ++i)
    {
        const float narrower = (tooNarrow + room) / 2;
        std::vector<Piece> other = breakWhereFull(paragraph, fontSize, narrower);
        // A narrower room could keep the number of lines by cutting a word in two, so each line
        // after the first must start where a break is allowed.
        const bool splitsWord =
            std::any_of(other.begin() + 1, other.end(),
                        [&](const Piece& line) { return !mayBreakBetween(text[line.begin - 1], text[line.begin]); });
        if (other.size() > lines.size() || splitsWord)
        {
            tooNarrow = narrower;
            continue;
        }
        room = narrower;
        lines = std::move(other);
    }
    return lines;
}

/// The least whole number of points that holds a length, without a point for a rounding error.
float wholePoints(float length)
{
    // 20.0005 stays 20, while 20.01 becomes 21. The result is at least 1, even for an empty text.
    return std::max(1.0f, std::ceil(length - 0.001f));
}

/// A picture of coverage, one byte a pixel.
struct Mask
{
    Mask(int width, int height) : width(width), height(height), pixels(static_cast<size_t>(width) * height) {}

    void add(const FT_Bitmap& bitmap, int left, int top)
    {
        // Cuts the glyph to the mask: with left at -3 the first three columns are skipped, and
        // columns past the right edge are left out.
        const int firstX = std::max(0, -left), lastX = std::min<int>(bitmap.width, width - left);
        const int firstY = std::max(0, -top), lastY = std::min<int>(bitmap.rows, height - top);
        for (int y = firstY; y < lastY; ++y)
        {
            const uint8_t* from = bitmap.buffer + static_cast<ptrdiff_t>(y) * bitmap.pitch;
            uint8_t* to = &pixels[static_cast<size_t>(top + y) * width + left + firstX];
            // Adds coverage to what is still uncovered, so overlapping glyphs can't overflow: 128
            // on 128 gives 128 + 63 = 191, and 255 stays 255.
            for (int x = firstX; x < lastX; ++x, ++to)
                *to = static_cast<uint8_t>(*to + from[x] * (255 - *to) / 255);
        }
    }

    int width, height;
    std::vector<uint8_t> pixels;
};

/// Draws glyphs, and their outlines when there is a second mask.
class Pen
{
public:
    Pen(Mask& letters, Mask* outline, float radius) : m_letters(letters), m_outline(outline), m_radius(radius) {}
    ~Pen() { FT_Stroker_Done(m_stroker); }
    // A copy would release the same stroker twice.
    Pen(const Pen&) = delete;
    Pen& operator=(const Pen&) = delete;

    /// Pixels from the top left to the glyph's place on the baseline.
    void draw(FT_Face face, unsigned index, float pixels, float x, float y)
    {
        // At 72 dots per inch a point is a pixel, so the height is in 64ths of a pixel: 24.5
        // pixels are 1568.
        FT_Set_Char_Size(face, 0, std::max(1l, std::lround(pixels * 64)), 72, 72);
        FT_Glyph glyph = nullptr;
        if (FT_Load_Glyph(face, index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) || FT_Get_Glyph(face->glyph, &glyph))
            return;
        // FreeType counts y upwards and the mask downwards. The fraction of a pixel is kept, so
        // glyphs can stand between pixels.
        FT_Vector at = {std::lround(x * 64), -std::lround(y * 64)};
        if (m_outline)
        {
            FT_Glyph border = glyph;
            // The outer border, filled, is the letter grown by the radius. The last false keeps
            // the original glyph alive for the render below, and each render releases the glyph it
            // gets.
            if (!FT_Glyph_StrokeBorder(&border, stroker(face->glyph->library), false, false))
                render(border, at, *m_outline);
        }
        render(glyph, at, m_letters);
    }

private:
    FT_Stroker stroker(FT_Library library)
    {
        // Made with the first outlined glyph, since the library is known only through a face.
        // Texts without a stroke never make one.
        if (!m_stroker && !FT_Stroker_New(library, &m_stroker))
            FT_Stroker_Set(m_stroker, std::lround(m_radius * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND,
                           0);
        return m_stroker;
    }

    static void render(FT_Glyph glyph, FT_Vector at, Mask& mask)
    {
        // On success the outline is released and replaced by its bitmap; on failure the glyph
        // stays as it was. Either way one glyph is left to release below.
        if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, &at, true))
        {
            const auto* bitmap = reinterpret_cast<const FT_BitmapGlyphRec*>(glyph);
            mask.add(bitmap->bitmap, bitmap->left, -bitmap->top);
        }
        FT_Done_Glyph(glyph);
    }

    Mask& m_letters;
    Mask* m_outline;
    float m_radius; ///< pixels
    FT_Stroker m_stroker = nullptr;
};

/// What is no number counts as 0.
float between0And(float most, float length)
{
    // Comparisons with NaN are false, so it ends up as 0 here.
    return length > 0 ? std::min(most, length) : 0;
}

/// Sizes may come from downloaded layouts.
TextStyle withinLimits(TextStyle style)
{
    style.size = between0And(largestFont, style.size);
    style.box = {between0And(largestBox, style.box.width), between0And(largestBox, style.box.height)};
    // Keeps 0, which stands for the thinnest stroke, while below 0 and NaN become -1, no stroke.
    style.strokeWidth = style.strokeWidth >= 0 ? std::min(largestStroke, style.strokeWidth) : -1;
    return style;
}
}

TextLayout::TextLayout(const TextStyle& wanted) : m_style(withinLimits(wanted))
{
    const TextStyle& style = m_style;
    const float fontSize = style.size;
    m_lineHeight = Font::named(style.font).getLineHeight() * fontSize;
    // An empty text has no lines, unlike one made of a single line break, which has two.
    if (!style.text.empty())
        for (std::u32string& paragraph : paragraphs(style.text))
        {
            const bool rightToLeft = startsRightToLeft(paragraph);
            breakLines(shapedText(std::move(paragraph), style.font, rightToLeft));
        }

    const float all = static_cast<float>(m_lines.size());
    const float fitting = style.box.height > 0 && m_lineHeight > 0
                              ? std::max(1.0f, std::floor(style.box.height / m_lineHeight + 0.01f))
                              : all;
    if (all > fitting)
        m_lines.resize(static_cast<size_t>(fitting));

    float width = 0;
    for (const Line& line : m_lines)
        width = std::max(width, line.width);
    const float height = m_lineHeight * m_lines.size();
    m_textSize = {wholePoints(width), wholePoints(height)};
    // Must be set before left() is called, which aligns the lines within this width.
    m_size = {style.box.width > 0 ? style.box.width : m_textSize.width,
              style.box.height > 0 ? style.box.height : m_textSize.height};
    if (m_lines.empty())
        return;

    const float spare = m_size.height - height;
    if (spare > 0 && style.vertical != VerticalAlignment::Top)
        m_top = style.vertical == VerticalAlignment::Center ? spare / 2 : spare;

    float first = m_size.width, last = 0;
    for (const Line& line : m_lines)
    {
        first = std::min(first, left(line));
        last = std::max(last, left(line) + line.width);
    }
    // Glyphs may reach beyond their advances and the line's height, and the stroke adds its width:
    // at size 20 with a stroke of 2 the margin is 5 + 2 + 1 = 8. The origin of the ink is
    // therefore usually negative.
    const float room = fontSize / 4 + std::max(0.0f, style.strokeWidth) + 1;
    const float x = std::floor(first - room), y = std::floor(m_top - room);
    m_ink = {x, y, std::min(largestBox, std::ceil(last + room) - x),
             std::min(largestBox, std::ceil(m_top + height + room) - y)};
}

void TextLayout::breakLines(const std::shared_ptr<const ShapedText>& paragraph)
{
    // Only centred texts have their lines evened out; the others fill each line.
    const bool isEven = m_style.horizontal == HorizontalAlignment::Center;
    for (const Piece& line : isEven ? breakEvenly(*paragraph, m_style.size, m_style.box.width)
                                    : breakWhereFull(*paragraph, m_style.size, m_style.box.width))
        m_lines.push_back({paragraph, line.begin, line.end, line.width});
}

float TextLayout::left(const Line& line) const
{
    // Below 0 when a line is wider than the box, and the line then sticks out on both sides if
    // centred, or on the left if aligned right.
    const float spare = m_size.width - line.width;
    if (m_style.horizontal == HorizontalAlignment::Left)
        return 0;
    return m_style.horizontal == HorizontalAlignment::Center ? spare / 2 : spare;
}

std::vector<uint8_t> TextLayout::paint(float pixelsPerPoint, int& width, int& height) const
{
    width = std::max(1, static_cast<int>(std::ceil(m_ink.size.width * pixelsPerPoint)));
    height = std::max(1, static_cast<int>(std::ceil(m_ink.size.height * pixelsPerPoint)));
    const bool hasStroke = m_style.strokeWidth >= 0;
    Mask letters(width, height);
    Mask outline(hasStroke ? width : 0, hasStroke ? height : 0);

    const float ascent = Font::named(m_style.font).getAscent() * m_style.size;
    const float fontPixels = m_style.size * pixelsPerPoint;
    // A stroke of 0 still gets a radius of 0.75 pixels, or nothing would show around the letters.
    Pen pen(letters, hasStroke ? &outline : nullptr, std::max(0.75f, m_style.strokeWidth * pixelsPerPoint));
    for (size_t i = 0; i < m_lines.size(); ++i)
    {
        const Line& line = m_lines[i];
        std::shared_ptr<const ShapedText> shaped = line.paragraph;
        // Part of a paragraph is shaped again by itself, because glyphs stand in screen order and
        // can't be cut out by character positions. Its trailing spaces go first, as they would
        // shift a right-to-left line. The direction is the paragraph's, not guessed from the part.
        if (line.end - line.begin < shaped->text.size())
        {
            std::u32string part = shaped->text.substr(line.begin, line.end - line.begin);
            part.erase(part.find_last_not_of(U' ') + 1);
            shaped = shapedText(std::move(part), m_style.font, shaped->rightToLeft);
        }
        const float x = (left(line) - m_ink.origin.x) * pixelsPerPoint;
        // Rounded to a whole pixel so that every line sits equally sharp; x keeps its fraction, so
        // the spacing stays even.
        const float baseline = std::round((m_top + i * m_lineHeight + ascent - m_ink.origin.y) * pixelsPerPoint);
        for (const ShapedText::Glyph& glyph : shaped->glyphs)
            pen.draw(glyph.face, glyph.index, fontPixels, x + glyph.x * fontPixels, baseline - glyph.y * fontPixels);
    }

    // Two equal bytes a pixel, brightness and alpha, which makes premultiplied white. The letters
    // fill the first half and the outline, if there is one, the second, as Label::draw expects.
    std::vector<uint8_t> pixels((letters.pixels.size() + outline.pixels.size()) * 2);
    uint8_t* to = pixels.data();
    for (const uint8_t letter : letters.pixels)
    {
        *to++ = letter;
        *to++ = letter;
    }

    // Only what the letters will not cover: drawn below half-transparent letters, the stroke must not shine through.
    for (size_t i = 0; i < outline.pixels.size(); ++i)
    {
        const int letter = letters.pixels[i];
        const int both = std::max<int>(outline.pixels[i], letter);
        // Chosen so that the letter laid over the rest gives the stronger of the two: letter 100
        // and outline 200 leave 100 * 255 / 155 = 164, and 100 + 164 * 155 / 255 is about 200. A
        // full letter leaves nothing, which also avoids dividing by 0.
        const auto rest = static_cast<uint8_t>(letter == 255 ? 0 : (both - letter) * 255 / (255 - letter));
        *to++ = rest;
        *to++ = rest;
    }
    return pixels;
}

}
