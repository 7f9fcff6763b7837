/*
 * The context of a gift code runs the NOT_BUILT_YET macro in its methods and keeps neither the key
 * nor the rewards that are passed to it.
 */
#include "Game/GiftPackage/GiftPackageContext.h"

#include "Engine/Platform/NotBuiltYet.h"

GiftPackageContext::GiftPackageContext()
{
    NOT_BUILT_YET;
}

GiftPackageContext::~GiftPackageContext() = default;

void GiftPackageContext::setResponseKey(engine::String*)
{
    NOT_BUILT_YET;
}

void GiftPackageContext::addReward(const std::string&, int)
{
    NOT_BUILT_YET;
}

void GiftPackageContext::addUserReward()
{
    NOT_BUILT_YET;
}
