/*
 * Wraps the text functions of the namespace as static methods and turns C texts and numbers into
 * engine strings. Null is handled here or in the wrapped functions, so callers may pass it for a
 * text.
 */
#include "Library/Util/CStringHelper.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Library/Util/Text.h"

#include <cstdlib>
#include <cstring>

namespace Zentik
{
bool CStringHelper::isStringEqual(const char* one, const char* other)
{
    // Without the qualifier the name would find this method itself and recurse without end.
    return Zentik::isStringEqual(one, other);
}

bool CStringHelper::isSubString(const char* text, const char* part)
{
    return Zentik::isSubString(text, part);
}

bool CStringHelper::isStringExsist(const char* text, const char* part)
{
    return Zentik::isSubString(text, part);
}

engine::String* CStringHelper::getCString(const char* text)
{
    return engine::String::create(text ? text : "");
}

engine::String* CStringHelper::getCStringFromInt(int64_t number)
{
    return engine::String::create(std::to_string(number));
}

engine::String* CStringHelper::getCStringFromUInt64(uint64_t number)
{
    return engine::String::create(std::to_string(number));
}

// Six decimals are written: 2.5 becomes "2.500000".
engine::String* CStringHelper::getCStringFromDouble(double number)
{
    return engine::String::createWithFormat("%lf", number);
}

// A null text gives an empty array, not null, because stringSplit then adds no pieces.
engine::Array* CStringHelper::tokenizeString(const char* text, const char* delimiters)
{
    engine::Array* const tokens = engine::Array::create();
    std::vector<std::string> pieces;
    stringSplit(text, delimiters, pieces);
    for (const std::string& piece : pieces)
        tokens->addObject(engine::String::create(piece));
    return tokens;
}

// Reads leading digits and ignores the rest: "12ab" gives 12, "ab" gives 0.
int CStringHelper::getIntValueFromConstChar(const char* text)
{
    return text ? std::atoi(text) : 0;
}

int CStringHelper::getIntValueFromCString(const engine::String* text)
{
    return text ? std::atoi(text->c_str()) : 0;
}

char* CStringHelper::copyStr(const char* text)
{
    if (isNullOrEmpty(text))
        return nullptr;
    // One more for the zero byte, so "abc" takes 4 bytes and memcpy copies the end along.
    const size_t size = std::strlen(text) + 1;
    return static_cast<char*>(std::memcpy(new char[size], text, size));
}
}
