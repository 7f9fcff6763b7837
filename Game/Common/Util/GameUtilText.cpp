/*
 * Text helpers: times and numbers for display, wrapping, upper and lower case, splitting and
 * joining, and conversions between encodings. What must count or change whole letters goes through
 * UTF-32 or utf8Len, because a letter may take several bytes in UTF-8; the simple splitting and
 * trimming works on single bytes. Only the date and the number format need the running
 * application.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Unicode.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Platform/CDateTime.h"
#include "Library/Util/Md5.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <clocale>
#include <cwctype>

using engine::String;

namespace
{
constexpr int minute = 60;
constexpr int hour = 60 * minute;

// A small part of 0 is left out: 3600 seconds become "1h", and 125 become "2m5s".
std::string inUnits(int large, const char* largeUnit, int small, const char* smallUnit)
{
    const std::string text = std::to_string(large) + largeUnit;
    return small ? text + std::to_string(small) + smallUnit : text;
}

/// A word without blanks, such as a Chinese text, breaks a little later than asked.
std::string brokenWord(const std::string& word, int charactersPerLine)
{
    // Rounds up to a multiple of three, with at least 3: a limit of 10 gives 12 / 3 * 3 + 3 = 15,
    // and a negative one gives 3.
    const size_t length = static_cast<size_t>(std::max(0, charactersPerLine + 2)) / 3 * 3 + 3;
    std::u32string lines = engine::toUtf32(word);
    // The step is one longer than a line because the inserted break takes a place too. With 32
    // letters and length 15, breaks go in at 15 and 31, leaving lines of 15, 15 and 2. A text that
    // ends exactly at a line's end gets no break after it.
    for (size_t end = length; end < lines.size(); end += length + 1)
        lines.insert(end, 1, U'\n');
    return engine::toUtf8(lines);
}

/// In any alphabet: players search for names in theirs.
std::string withCase(const std::string& text, wint_t (*change)(wint_t, locale_t))
{
    // Made once, at the first call, and kept for the whole run. Where "C.UTF-8" is missing, the
    // plain "C" locale takes over, which changes only the letters A to Z.
    static const locale_t alphabets = []
    {
        const locale_t all = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
        return all ? all : newlocale(LC_CTYPE_MASK, "C", nullptr);
    }();
    std::u32string letters = engine::toUtf32(text);
    for (char32_t& letter : letters)
        letter = static_cast<char32_t>(change(static_cast<wint_t>(letter), alphabets));
    return engine::toUtf8(letters);
}
}

std::string GameUtil::getTimeStrFromSecond(int seconds)
{
    // Only the two largest units are shown, so 3725 seconds give "1h2m" and the 5 seconds are
    // dropped.
    if (seconds >= hour)
        return inUnits(seconds / hour, "h", seconds % hour / minute, "m");
    if (seconds >= minute)
        return inUnits(seconds / minute, "m", seconds % minute, "s");
    return inUnits(seconds, "s", 0, "");
}

// Minutes and seconds within the current hour: 125 gives "02:05", and so does 3725. A negative
// time gives null, which callers have to expect.
String* GameUtil::getCountDownStr(int seconds)
{
    if (seconds < 0)
        return nullptr;
    return String::createWithFormat("%02d:%02d", seconds % hour / minute, seconds % minute);
}

String* GameUtil::getDateStr()
{
    std::string date;
    getApp()->getDateTime()->getCurrentDate(date);
    return String::create(date);
}

std::string GameUtil::formatNumber(int64_t number)
{
    std::string text;
    getApp()->getLocalizationManager()->formatNumber(number, text);
    return text;
}

// Fills each line greedily. With a limit of 6, "aa bbb cc" keeps "aa bbb" together (2 + 1 + 3 = 6)
// and puts "cc" on the next line. Only a text of a single word is broken inside; among several, a
// word that is too long gets a line of its own. The middle parameter has no effect.
std::string GameUtil::getWrapedUTF8String(const std::string& text, int, int charactersPerLine)
{
    std::vector<std::string> words;
    Zentik::stringSplit(text.c_str(), " ", words);
    if (words.empty())
        return "";
    if (words.size() == 1 && Zentik::utf8Len(words.front().c_str()) > charactersPerLine)
        return brokenWord(words.front(), charactersPerLine);

    std::string wrapped = words.front();
    int lineLength = Zentik::utf8Len(wrapped.c_str());
    for (size_t i = 1; i < words.size(); ++i)
    {
        const int length = Zentik::utf8Len(words[i].c_str());
        const bool fits = lineLength + 1 + length <= charactersPerLine;
        wrapped += (fits ? ' ' : '\n') + words[i];
        lineLength = fits ? lineLength + 1 + length : length;
    }
    return wrapped;
}

// Changes the caller's string as well as returning it, unlike getLowerCase.
std::string GameUtil::upperString(std::string& text)
{
    return text = withCase(text, towupper_l);
}

std::string GameUtil::getLowerCase(const std::string& text)
{
    return withCase(text, towlower_l);
}

// Brings a search word to one form, so that blanks and case don't matter: "ali", a tab and "İzmir"
// become "ALI IZMIR".
std::string GameUtil::preprocessKeyWord(const std::string& keyword)
{
    std::vector<std::string> words;
    Zentik::stringSplit(keyword.c_str(), " \t\n\v\f\r", words);
    std::string joined;
    for (const std::string& word : words)
        joined += (joined.empty() ? "" : " ") + word;
    upperString(joined);
    Zentik::replaceAll(joined, "İ", "I"); // for Turkish players the capital of i, which all others write as I
    return joined;
}

// Takes out blanks and line breaks everywhere, also between words: "a b" becomes "ab". Tabs stay.
std::string GameUtil::trimStr(const std::string& text)
{
    std::string trimmed = text;
    std::erase_if(trimmed, [](char letter) { return letter == ' ' || letter == '\n'; });
    return trimmed;
}

// Keeps empty fields, so positions stay reliable: "a,,b" gives three fields, "a," gives two, and
// an empty text gives one empty field.
std::vector<std::string> GameUtil::split(const std::string& text, char separator)
{
    std::vector<std::string> fields;
    size_t start = 0;
    for (size_t end = text.find(separator); end != std::string::npos; end = text.find(separator, start))
    {
        fields.push_back(text.substr(start, end - start));
        start = end + 1;
    }
    fields.push_back(text.substr(start));
    return fields;
}

// The list ends up with one element, except that an empty list stays empty.
void GameUtil::mergeStringToOne(std::vector<std::string>& texts)
{
    if (texts.size() < 2)
        return;
    std::string joined;
    for (const std::string& text : texts)
        joined += text;
    texts = {std::move(joined)};
}

std::string GameUtil::connectString(const std::string& first, const std::string& second)
{
    return first + second;
}

engine::Object* GameUtil::dictObjectForKey(engine::Dictionary* dictionary, const char* key)
{
    return dictionary && key ? dictionary->objectForKey(key) : nullptr;
}

// Null gives an empty string, whereas an empty text is hashed like any other.
std::string GameUtil::getMd5(const char* text)
{
    return text ? Zentik::md5Hex(text) : "";
}

std::wstring GameUtil::StringToWstring(const std::string& text)
{
    const std::u32string letters = engine::toUtf32(text);
    return {letters.begin(), letters.end()};
}

std::string GameUtil::WstringToString(const std::wstring& text)
{
    return engine::toUtf8(std::u32string(text.begin(), text.end()));
}
