#pragma once

#include "Engine/Base/Geometry.h"
#include "Framework/Context/CBaseContext.h"

#include <string>
#include <vector>

namespace Zentik
{
/// Fits texts into widths and boxes, and shortens them. A text that can't be measured fits everywhere.
class CUIContext : public CBaseContext
{
public:
    /// The size of the text as drawn, wrapped at the constraint's width.
    virtual engine::Size getActualContentSize(const char* text, const char* font, int size,
                                              const engine::Size& constraint) = 0;
    virtual bool isUTF8String(const char* buffer, int length) = 0;

    /// The given font size, or the largest one below at which the text fits: on one line, or wrapped into a box.
    int autofitString(const char* text, float maxWidth, const char* font, int size);
    int autofitString(const char* text, const engine::Size& box, const char* font, int size);
    int findBestFit(const char* text, float maxWidth, const char* font, int size);
    int findBestFit(const char* text, const engine::Size& box, const char* font, int size);
    /// What to scale a label by so that it fits.
    float getFontScalingFactor(const char* text, const char* font, int size, const engine::Size& box);

    // Copy the text, cut and ended with "..." where it doesn't fit. Only the first one may cut a character.

    void ellipsisString(const char* text, float maxWidth, const char* font, int size, char* out, int outLength);
    void ellipsisUTF8String(const char* text, float maxWidth, const char* font, int size, char* out, int outLength);
    /// True when it was cut.
    bool ellipsisUTF8String(const char* text, const engine::Size& box, const char* font, int size, char* out,
                            int outLength);
    std::string ellipsisUTF8String(const char* text, float maxWidth, const char* font, int size);

    // Characters. Counting ends at the first malformed one.

    /// Below 0: how many there are. Else where the last byte of the n-th one stands.
    int getUFT8IdxOrSize(const char* text, int limit);
    std::string getUTF8StrBySize(const std::string& text, int count);
    void getUTF8StrBySize(const std::string& text, int count, std::vector<std::string>& out);
    /// As many as fit the width on one line.
    std::string getUTF8StrByFontAndLimitSize(const std::string& text, const char* font, int size, float maxWidth);

protected:
    /// Bytes of the first character; 0 when it is malformed or cut off.
    static int characterLength(const char* text, int length);

private:
    bool fitsLine(const char* text, float maxWidth, const char* font, int size);
    bool fitsHeight(const char* text, const engine::Size& box, const char* font, int size);
    /// Where characters begin, and where the last one ends.
    static std::vector<size_t> characterPlaces(const std::string& text);
};
}
