#include "Game/Common/Util/UserProperty.h"

#include "Engine/Platform/NotBuiltYet.h"

bool UserProperty::isUserProperty(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void UserProperty::getIcon(const std::string&, std::string&, bool&)
{
    NOT_BUILT_YET;
}

void UserProperty::getName(const std::string&, std::string&)
{
    NOT_BUILT_YET;
}

int UserProperty::getQty(const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

void UserProperty::add(const std::string&, int)
{
    NOT_BUILT_YET;
}

void UserProperty::deduct(const std::string&, int)
{
    NOT_BUILT_YET;
}
