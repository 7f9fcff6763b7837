#include "Game/Common/Property.h"

#include "Engine/Platform/NotBuiltYet.h"

void Property::Add(const std::string&, const Any&)
{
    NOT_BUILT_YET;
}

void Property::Remove(const std::string&)
{
    NOT_BUILT_YET;
}

void Property::Clear()
{
    NOT_BUILT_YET;
}

int Property::Count() const
{
    NOT_BUILT_YET;
    return 0;
}

bool Property::Query(const std::string&, Any&) const
{
    NOT_BUILT_YET;
    return false;
}

bool Property::Visit(int, std::string&, Any&) const
{
    NOT_BUILT_YET;
    return false;
}
