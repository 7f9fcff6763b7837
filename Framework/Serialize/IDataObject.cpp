/*
 * Implements the lenient getters that all formats share. Each plain form asks for the node's own
 * kind first, then tries to read a text or another kind of value, and ends with 0 or false. Each
 * form with a key looks the member up and runs the plain form on it through fromMember. Everything
 * rests on the virtual getters, so a format has to supply only those.
 */
#include "Framework/Serialize/IDataObject.h"

#include <cmath>
#include <cstdlib>
#include <cstring>
#include <limits>

namespace Zentik
{
namespace
{
/// What get reads from a member; the default when there is no such member.
template <class T> T fromMember(IDataObject* member, T (IDataObject::*get)(), T fallback = {})
{
    return member ? (member->*get)() : fallback;
}
}

int64_t IDataObject::wholePart(double number)
{
    // This is 2^63, one more than the largest int64_t, which a double can't hold exactly. Hence
    // the upper test includes the limit, while -2^63 itself still fits. A cast from beyond these
    // bounds would be undefined; 1e19 gives the largest value, and -2.7 gives -2.
    constexpr double limit = 9223372036854775808.0;
    if (std::isnan(number))
        return 0;
    if (number >= limit)
        return std::numeric_limits<int64_t>::max();
    return number < -limit ? std::numeric_limits<int64_t>::min() : static_cast<int64_t>(number);
}

int64_t IDataObject::tryGetInt64()
{
    if (isInt64())
        return getInt64(0);
    if (isString())
        return std::strtoll(getString(), nullptr, 10);
    return isDouble() ? wholePart(getDouble(0)) : 0;
}

int32_t IDataObject::tryGetInt32()
{
    if (isInt32())
        return getInt32(0);
    return isString() ? std::atoi(getString()) : 0;
}

float IDataObject::tryGetFloat()
{
    return static_cast<float>(tryGetDouble());
}

double IDataObject::tryGetDouble()
{
    if (isDouble())
        return getDouble(0);
    if (isString())
    {
        const double number = std::atof(getString());
        return std::isfinite(number) ? number : 0; // "nan" is a number to atof
    }
    return isInt64() ? static_cast<double>(getInt64(0)) : 0;
}

bool IDataObject::tryGetBool()
{
    if (isBool())
        return getBool(false);
    // Only these two spellings count, so the texts "TRUE" and "2" are false, although the number 2
    // is true.
    if (isString())
        return !std::strcmp(getString(), "true") || !std::strcmp(getString(), "1");
    return isInt64() && getInt64(0) != 0;
}

int64_t IDataObject::tryGetInt64(const char* key)
{
    return fromMember(getObject(key), &IDataObject::tryGetInt64);
}

int32_t IDataObject::tryGetInt32(const char* key, int32_t fallback)
{
    // The fallback stands in only for a missing member. One that is there with the text "abc"
    // gives 0, whatever the fallback is.
    return fromMember(getObject(key), &IDataObject::tryGetInt32, fallback);
}

float IDataObject::tryGetFloat(const char* key)
{
    return fromMember(getObject(key), &IDataObject::tryGetFloat);
}

double IDataObject::tryGetDouble(const char* key)
{
    return fromMember(getObject(key), &IDataObject::tryGetDouble);
}

bool IDataObject::tryGetBool(const char* key)
{
    return fromMember(getObject(key), &IDataObject::tryGetBool);
}
}
