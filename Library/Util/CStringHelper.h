#pragma once

#include <cstdint>

namespace engine
{
class Array;
class String;
}

namespace Zentik
{
/// Tests of C texts that may be null, and engine strings made from values. All objects come autoreleased.
class CStringHelper
{
public:
    static bool isNullOrEmpty(const char* text) { return !text || !*text; }
    static bool isStringEqual(const char* one, const char* other);
    static bool isSubString(const char* text, const char* part);
    static bool isStringExsist(const char* text, const char* part);

    /// Empty for null.
    static engine::String* getCString(const char* text);
    static engine::String* getCStringFromInt(int64_t number);
    static engine::String* getCStringFromUInt64(uint64_t number);
    static engine::String* getCStringFromDouble(double number);

    /// The pieces between any of the delimiters, without empty ones.
    static engine::Array* tokenizeString(const char* text, const char* delimiters);

    static int getIntValueFromConstChar(const char* text);
    static int getIntValueFromCString(const engine::String* text);

    /// A copy that the caller deletes with delete[]; null for an empty text.
    static char* copyStr(const char* text);
};
}
