/*
 * Finds font sizes at which a text fits, and shortens texts that don't fit at a given size. All
 * decisions rest on getActualContentSize, which a derived class supplies, and on one binary search
 * that runs over font sizes in one case and over cutting places in the other. The UTF-8 methods
 * first list the places where characters begin and end, and then cut only there. Shortening into a
 * buffer also respects the buffer's length, including the closing zero.
 */
#include "Framework/UI/CUIContext.h"

#include "Library/Util/CStringHelper.h"

#include <algorithm>
#include <cstring>
#include <functional>

namespace Zentik
{
namespace
{
// Stands for a side without a limit, so that only the other side of the constraint can matter.
constexpr float unlimited = 65535;
constexpr std::string_view dots = "...";

/// What can't be measured fits.
bool isWithin(float measured, float limit)
{
    return measured <= 0 || measured <= limit;
}

/// The largest number that fits, where all smaller ones fit too. The lowest stands in when none does.
int largestFitting(int lowest, int highest, const std::function<bool(int)>& fits)
{
    while (lowest < highest)
    {
        // The added 1 rounds up. Without it, 4 and 5 would give 4 again, and the loop would never
        // end once 4 fits. With sizes 1 to 12 and a text that fits up to 7, it tries 7, 10 and 8
        // and answers 7.
        const int middle = lowest + (highest - lowest + 1) / 2;
        if (fits(middle))
            lowest = middle;
        else
            highest = middle - 1;
    }
    // The lowest number is never tested, so callers must be able to live with it.
    return lowest;
}

/// A text, and the places at which it may be cut: 0 is the first one.
struct Cuttable
{
    std::string text;
    std::vector<size_t> places;

    std::string upTo(int index) const { return text.substr(0, places[static_cast<size_t>(index)]); }
    int lastPlace() const { return static_cast<int>(places.size()) - 1; }

    void limit(size_t length)
    {
        if (text.size() <= length)
            return;
        // Place 0 is never beyond the length, so the list keeps at least one entry and back() is
        // valid.
        std::erase_if(places, [length](size_t place) { return place > length; });
        text.resize(places.back());
    }
};

Cuttable anywhere(const std::string& text)
{
    Cuttable result{text, {}};
    // Includes the end of the text, so a text of n bytes has n + 1 places. Bytes are not grouped,
    // so a cut may split a character.
    for (size_t place = 0; place <= text.size(); ++place)
        result.places.push_back(place);
    return result;
}

/// Copies the text into the buffer. One that doesn't fit is cut until it does with dots at its end; then it is true.
bool copyShortened(Cuttable source, char* out, int outLength, const std::function<bool(const std::string&)>& fits)
{
    if (!out || outLength < 1)
        return false;
    // Measured before the buffer limits the text, so that only the width or height decides about
    // dots. A text that fits but is longer than the buffer ends at a place without dots, and the
    // answer is false.
    const bool isTooLong = !fits(source.text);
    source.limit(static_cast<size_t>(outLength) - 1);
    std::string shown = source.text;
    // With fewer than three bytes not even place 0 would survive the filter below, and the search
    // would have no place to choose.
    const bool isCut = isTooLong && shown.size() >= dots.size();
    if (isCut)
    {
        // The dots take the room of what they stand for.
        std::erase_if(source.places, [&](size_t place) { return place + dots.size() > shown.size(); });
        const auto withDots = [&](int index) { return source.upTo(index).append(dots); };
        // With a buffer of 8, "Congratulations" is first limited to "Congrat". Places 0 to 4
        // remain, so the longest candidate is "Cong...", which fills the buffer with its closing
        // zero. If no candidate fits, the dots stand alone.
        shown = withDots(largestFitting(0, source.lastPlace(), [&](int index) { return fits(withDots(index)); }));
    }
    std::memcpy(out, shown.c_str(), shown.size() + 1);
    return isCut;
}
}

// The leading byte tells the length, and each byte after it has to be of the form 10xxxxxx. The
// bytes E2 82 AC give 3; only the first two of them give 0, and so does a text that starts with
// 82.
int CUIContext::characterLength(const char* text, int length)
{
    const auto byte = [text](int place) { return static_cast<unsigned char>(text[place]); };
    if (length <= 0)
        return 0;
    int count = 0;
    if (byte(0) < 0x80)
        count = 1;
    else if ((byte(0) & 0xE0) == 0xC0)
        count = 2;
    else if ((byte(0) & 0xF0) == 0xE0)
        count = 3;
    else if (byte(0) >= 0xF0 && byte(0) <= 0xF4)
        count = 4;
    // Comes before the loop, which would otherwise read past the end of a cut-off character.
    if (count > length)
        return 0;
    for (int place = 1; place < count; ++place)
        if ((byte(place) & 0xC0) != 0x80)
            return 0;
    return count;
}

std::vector<size_t> CUIContext::characterPlaces(const std::string& text)
{
    std::vector<size_t> places = {0};
    const int length = static_cast<int>(text.size());
    int place = 0;
    // Ends on 0, which means either the end of the text or a malformed character. The bytes 61 C3
    // A9 give the places 0, 1 and 3. The list is never empty, which its users rely on when they
    // subtract 1 from its size.
    while (const int character = characterLength(text.data() + place, length - place))
    {
        place += character;
        places.push_back(static_cast<size_t>(place));
    }
    return places;
}

bool CUIContext::fitsLine(const char* text, float maxWidth, const char* font, int size)
{
    constexpr float lineHeight = 1.5f; ///< font sizes
    // The width is left open so that the text isn't wrapped while it is measured. At font size 20
    // the line is 30 high.
    const engine::Size line(unlimited, static_cast<float>(size) * lineHeight);
    return isWithin(getActualContentSize(text, font, size, line).width, maxWidth);
}

bool CUIContext::fitsHeight(const char* text, const engine::Size& box, const char* font, int size)
{
    return isWithin(getActualContentSize(text, font, size, {box.width, unlimited}).height, box.height);
}

// Font sizes

int CUIContext::autofitString(const char* text, float maxWidth, const char* font, int size)
{
    // Measuring at the wanted size first saves the whole search for texts that fit already.
    const bool fits = CStringHelper::isNullOrEmpty(text) || fitsLine(text, maxWidth, font, size);
    return fits ? size : findBestFit(text, maxWidth, font, size);
}

int CUIContext::autofitString(const char* text, const engine::Size& box, const char* font, int size)
{
    if (CStringHelper::isNullOrEmpty(text))
        return size;
    const engine::Size measured = getActualContentSize(text, font, size, {box.width, unlimited});
    const bool fits = isWithin(measured.width, box.width) && isWithin(measured.height, box.height);
    return fits ? size : findBestFit(text, box, font, size);
}

int CUIContext::findBestFit(const char* text, float maxWidth, const char* font, int size)
{
    // Relies on a text growing with its font size. The given size is among the candidates, and 1
    // is the answer when nothing fits.
    return largestFitting(1, size, [&](int smaller) { return fitsLine(text, maxWidth, font, smaller); });
}

int CUIContext::findBestFit(const char* text, const engine::Size& box, const char* font, int size)
{
    // The text is wrapped at the box's width, so only its height is compared.
    return largestFitting(1, size, [&](int smaller) { return fitsHeight(text, box, font, smaller); });
}

float CUIContext::getFontScalingFactor(const char* text, const char* font, int size, const engine::Size& box)
{
    const float width = getActualContentSize(text, font, size, box).width;
    // Scaling begins 10 short of the box's width and leaves a margin. In a box 200 wide, a text of
    // 190 keeps factor 1, while one of 285 gets 195 / 300 = 0.65.
    return width > box.width - 10 ? (box.width - 5) / (width + 15) : 1;
}

// Shorter texts

void CUIContext::ellipsisString(const char* text, float maxWidth, const char* font, int size, char* out, int outLength)
{
    const auto fits = [&](const std::string& line) { return fitsLine(line.c_str(), maxWidth, font, size); };
    copyShortened(anywhere(text ? text : ""), out, outLength, fits);
}

void CUIContext::ellipsisUTF8String(const char* text, float maxWidth, const char* font, int size, char* out,
                                    int outLength)
{
    const auto fits = [&](const std::string& line) { return fitsLine(line.c_str(), maxWidth, font, size); };
    const std::string whole = text ? text : "";
    copyShortened({whole, characterPlaces(whole)}, out, outLength, fits);
}

bool CUIContext::ellipsisUTF8String(const char* text, const engine::Size& box, const char* font, int size, char* out,
                                    int outLength)
{
    const auto fits = [&](const std::string& lines) { return fitsHeight(lines.c_str(), box, font, size); };
    const std::string whole = text ? text : "";
    return copyShortened({whole, characterPlaces(whole)}, out, outLength, fits);
}

std::string CUIContext::ellipsisUTF8String(const char* text, float maxWidth, const char* font, int size)
{
    // Limits the result to 511 bytes, dots included, even where the width would allow more.
    char shown[512] = {};
    ellipsisUTF8String(text, maxWidth, font, size, shown, sizeof(shown));
    return shown;
}

// Characters

int CUIContext::getUFT8IdxOrSize(const char* text, int limit)
{
    const std::vector<size_t> places = characterPlaces(text ? text : "");
    const int count = static_cast<int>(places.size()) - 1;
    if (limit < 0)
        return count;
    // Limits beyond the end are clamped to the last character. For the bytes 61 C3 A9, limit 1
    // gives 0, limits 2 and 9 give 2, and -1 gives the count 2. Limit 0 and an empty text also
    // give 0.
    const size_t end = places[static_cast<size_t>(std::min(limit, count))];
    return end ? static_cast<int>(end) - 1 : 0;
}

std::string CUIContext::getUTF8StrBySize(const std::string& text, int count)
{
    const std::vector<size_t> places = characterPlaces(text);
    // A negative count is raised to 0 and gives an empty text; one that is too large gives all
    // well-formed characters up to the first malformed one.
    const size_t index = std::min(static_cast<size_t>(std::max(0, count)), places.size() - 1);
    return text.substr(0, places[index]);
}

void CUIContext::getUTF8StrBySize(const std::string& text, int count, std::vector<std::string>& out)
{
    const std::vector<size_t> places = characterPlaces(text);
    // Each pair of neighbouring places encloses one character. The characters are added to what
    // the vector already holds.
    for (size_t i = 1; i < places.size() && static_cast<int>(i) <= count; ++i)
        out.push_back(text.substr(places[i - 1], places[i] - places[i - 1]));
}

std::string CUIContext::getUTF8StrByFontAndLimitSize(const std::string& text, const char* font, int size,
                                                     float maxWidth)
{
    const auto fits = [&](const std::string& line) { return fitsLine(line.c_str(), maxWidth, font, size); };
    // A text that fits comes back whole, even with malformed bytes in it. Otherwise it is cut
    // without dots, down to an empty text if not even one character fits.
    if (fits(text))
        return text;
    const Cuttable whole = {text, characterPlaces(text)};
    return whole.upTo(largestFitting(0, whole.lastPlace(), [&](int index) { return fits(whole.upTo(index)); }));
}
}
