/*
 * Holds the current tool, brush, colours and font in memory while the player works. The setters
 * store what they are given without checking it, so callers keep to the ranges. Nothing reaches
 * the device before saveUserData, and restoreUserData replaces the four stored choices but leaves
 * the mode alone.
 */
#pragma once

#include <cstdint>

/// What the player has chosen in the screenshot editor. The device keeps it. Colours are 0xRRGGBB; 0 is none.
class CScreenShotEditor
{
public:
    enum EditMode : int
    {
        // Not 0, so test with isEditing and not by the bare number.
        EditModeNone = 1,
        EditModeEmoji = 2,
        EditModeDraw = 3,
        EditModeText = 4
    };

    void setMode(EditMode mode) { m_mode = mode; }
    EditMode getMode() const { return m_mode; }
    bool isEditing() const { return m_mode != EditModeNone; }

    /// From 1 to 3.
    void setBrushSize(unsigned size) { m_brushSize = size; }
    unsigned getBrushSize() const { return m_brushSize; }
    void setBrushColor(unsigned color) { m_brushColor = color; }
    void setBrushColor(uint8_t red, uint8_t green, uint8_t blue) { m_brushColor = rgbToInteger(red, green, blue); }
    unsigned getBrushColor() const { return m_brushColor; }
    void setTextColor(unsigned color) { m_textColor = color; }
    void setTextColor(uint8_t red, uint8_t green, uint8_t blue) { m_textColor = rgbToInteger(red, green, blue); }
    unsigned getTextColor() const { return m_textColor; }
    /// 24, 28 or 32.
    void setFontSize(unsigned size) { m_fontSize = size; }
    unsigned getFontSize() const { return m_fontSize; }

    void restoreUserData();
    void saveUserData();

    static unsigned rgbToInteger(uint8_t red, uint8_t green, uint8_t blue);
    static void integerToRGB(unsigned value, uint8_t& red, uint8_t& green, uint8_t& blue);

private:
    EditMode m_mode = EditModeNone;
    // Outside the range of 1 to 3 until restoreUserData has run, so saving earlier would store a
    // size that no button has.
    unsigned m_brushSize = 0;
    unsigned m_brushColor = 0;
    unsigned m_textColor = 0;
    unsigned m_fontSize = 28;
};
