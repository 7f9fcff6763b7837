/*
 * Maps three text keys to their enumerators by exact, case-sensitive comparison; a null key is
 * treated as an empty one.
 */
#include "Game/Common/USER_PROPERTY_TYPE.h"

#include <string_view>

USER_PROPERTY_TYPE getUserPropertyTypeByKey(const char* key)
{
    const std::string_view name = key ? key : "";
    if (name == "rc")
        return kPropertyRc;
    if (name == "coins")
        return kPropertyCoins;
    return name == "tc" ? kPropertyTradeCurrency : kPropertyInvaild;
}
