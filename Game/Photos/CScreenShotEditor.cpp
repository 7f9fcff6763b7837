/*
 * Keeps the editor's four choices in the user defaults of the device and packs colours into one
 * number. Reading falls back to a middle brush, a middle font and no colour when nothing was
 * stored. The mode is not stored, so an editor starts without a tool until one is switched on.
 */
#include "Game/Photos/CScreenShotEditor.h"

#include "Engine/Files/UserDefaults.h"

namespace
{
constexpr const char* brushColorKey = "screenshot_layer_brush_color";
constexpr const char* brushSizeKey = "screenshot_layer_brush_size";
constexpr const char* textColorKey = "screenshot_layer_text_color";
constexpr const char* fontSizeKey = "screenshot_layer_font_size";

unsigned read(const char* key, int fallback)
{
    return static_cast<unsigned>(engine::UserDefaults::instance()->getInt(key, fallback));
}

void write(const char* key, unsigned value)
{
    engine::UserDefaults::instance()->setInt(key, static_cast<int>(value));
}
}

void CScreenShotEditor::restoreUserData()
{
    m_brushColor = read(brushColorKey, 0);
    m_brushSize = read(brushSizeKey, 2);
    m_textColor = read(textColorKey, 0);
    m_fontSize = read(fontSizeKey, 28);
}

void CScreenShotEditor::saveUserData()
{
    write(brushColorKey, m_brushColor);
    write(brushSizeKey, m_brushSize);
    write(textColorKey, m_textColor);
    write(fontSizeKey, m_fontSize);
}

unsigned CScreenShotEditor::rgbToInteger(uint8_t red, uint8_t green, uint8_t blue)
{
    // Each part is widened before the shift: 255, 89, 31 gives 0xFF591F.
    return unsigned{red} << 16 | unsigned{green} << 8 | unsigned{blue};
}

void CScreenShotEditor::integerToRGB(unsigned value, uint8_t& red, uint8_t& green, uint8_t& blue)
{
    // The casts keep the low eight bits: 0xFF591F >> 8 is 0xFF59, which leaves 0x59, or 89.
    red = static_cast<uint8_t>(value >> 16);
    green = static_cast<uint8_t>(value >> 8);
    blue = static_cast<uint8_t>(value);
}
