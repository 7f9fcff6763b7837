/*
 * Turns the UTF-8 text of one emoji into the bytes of a PNG. The text is shaped into a single
 * glyph, whose colour bitmap is wrapped in a Cairo surface, stamped with a thickened silhouette in
 * ink behind it, and encoded. The surface borrows the bitmap's pixels from the font's glyph slot,
 * which the next glyph overwrites, so one picture has to be finished before the next is drawn. The
 * font is opened at the first request and stays open for the rest of the program.
 */
#include "Tools/ContentBuilder/Emoji.h"

#include "Tools/ContentBuilder/ShapePen.h"
#include "Tools/ContentBuilder/Surface.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ft.h>

#include <cmath>
#include <memory>
#include <numbers>
#include <stdexcept>

namespace
{
constexpr const char* fontFile = "/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf";

// Makes a C library's release function the deleter of a unique_ptr. The function is a template
// argument, so no pointer to it has to be stored or passed.
template <auto destroy> struct Destroy
{
    template <class T> void operator()(T* object) const { destroy(object); }
};

class EmojiFont
{
public:
    EmojiFont()
    {
        // These calls return 0 on success, so they run in order and stop at the first error. The
        // font holds bitmaps of fixed sizes, so a size is selected by its index instead of being
        // set in pixels.
        if (FT_Init_FreeType(&m_library) || FT_New_Face(m_library, fontFile, 0, &m_face) || FT_Select_Size(m_face, 0))
            throw std::runtime_error(std::string(fontFile) + " is missing: run Tools/install-packages");
        // Comes after the size is selected, because the shaper takes its scale from the face when
        // it is created.
        m_shaper.reset(hb_ft_font_create_referenced(m_face));
    }
    EmojiFont(const EmojiFont&) = delete;
    EmojiFont& operator=(const EmojiFont&) = delete;
    ~EmojiFont()
    {
        // The shaper holds a reference to the face, and the face belongs to the library, so they
        // go in this order. Left to the member's own destructor, the shaper would go after the
        // library had closed.
        m_shaper.reset();
        FT_Done_Face(m_face);
        FT_Done_FreeType(m_library);
    }

    /// The picture of an emoji, which several characters may make up (a farmer is a woman with a sheaf).
    const FT_Bitmap& draw(const std::string& emoji)
    {
        const std::unique_ptr<hb_buffer_t, Destroy<hb_buffer_destroy>> text(hb_buffer_create());
        hb_buffer_add_utf8(text.get(), emoji.data(), static_cast<int>(emoji.size()), 0, -1);
        hb_buffer_guess_segment_properties(text.get());
        hb_shape(m_shaper.get(), text.get(), nullptr, 0);
        unsigned int count = 0;
        const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(text.get(), &count);
        // After shaping, "codepoint" holds a glyph's index, and 0 is the glyph for what the font
        // lacks. Characters that the font joins give a count of 1, while two separate emoji give 2
        // and are refused.
        if (count != 1 || glyphs[0].codepoint == 0 || FT_Load_Glyph(m_face, glyphs[0].codepoint, FT_LOAD_COLOR) ||
            m_face->glyph->bitmap.pixel_mode != FT_PIXEL_MODE_BGRA)
            throw std::runtime_error(emoji + " is not one emoji");
        return m_face->glyph->bitmap;
    }

private:
    FT_Library m_library = nullptr;
    FT_Face m_face = nullptr;
    std::unique_ptr<hb_font_t, Destroy<hb_font_destroy>> m_shaper;
};

/// What is solid in a picture: a light's glow has no outline.
Surface solidPart(const Surface& picture)
{
    constexpr int faintest = 150; ///< of what counts, out of 255
    const int width = cairo_image_surface_get_width(picture.get());
    const int height = cairo_image_surface_get_height(picture.get());
    Surface solid(cairo_image_surface_create(CAIRO_FORMAT_A8, width, height));
    for (int y = 0; y < height; ++y)
    {
        const unsigned char* const from =
            cairo_image_surface_get_data(picture.get()) + y * cairo_image_surface_get_stride(picture.get());
        unsigned char* const to =
            cairo_image_surface_get_data(solid.get()) + y * cairo_image_surface_get_stride(solid.get());
        // The fourth byte of a pixel is its opacity: 149 becomes 0, and 150 stays 150.
        for (int x = 0; x < width; ++x)
            to[x] = from[4 * x + 3] < faintest ? 0 : from[4 * x + 3];
    }
    cairo_surface_mark_dirty(solid.get());
    return solid;
}

/// The font's pictures have no outline, and what is drawn beside them has one.
Surface outlined(const Surface& picture)
{
    constexpr double lineWidth = 4; // as thick as that of the content's own shapes
    constexpr int directions = 24;
    const int width = cairo_image_surface_get_width(picture.get());
    const int height = cairo_image_surface_get_height(picture.get());
    // Centres the picture: one of 136 by 128 in a square of 140 starts at 2, 6.
    const double left = (emojiSize - width) / 2.;
    const double top = (emojiSize - height) / 2.;

    const Surface solid = solidPart(picture);
    Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, emojiSize, emojiSize));
    const std::unique_ptr<cairo_t, Destroy<cairo_destroy>> pen(cairo_create(surface.get()));
    cairo_set_source_rgb(pen.get(), ink.red / 255, ink.green / 255, ink.blue / 255);
    // Stamps the silhouette every 15 degrees at distances of 2 and 4, which thickens it by 4
    // pixels all round. The inner ring fills the gaps that the outer one would leave around thin
    // parts.
    for (const double distance : {lineWidth / 2, lineWidth})
        for (int i = 0; i < directions; ++i)
        {
            const double angle = 2 * std::numbers::pi * i / directions;
            cairo_mask_surface(pen.get(), solid.get(), left + distance * std::cos(angle),
                               top + distance * std::sin(angle));
        }
    cairo_set_source_surface(pen.get(), picture.get(), left, top);
    cairo_paint(pen.get());
    return surface;
}
}

std::string emojiPicture(const std::string& emoji)
{
    static EmojiFont font;
    const FT_Bitmap& bitmap = font.draw(emoji);

    // Both libraries keep colours multiplied by their opacity.
    const Surface surface(cairo_image_surface_create_for_data(bitmap.buffer, CAIRO_FORMAT_ARGB32,
                                                              static_cast<int>(bitmap.width),
                                                              static_cast<int>(bitmap.rows), bitmap.pitch));
    return toPng(outlined(surface));
}
