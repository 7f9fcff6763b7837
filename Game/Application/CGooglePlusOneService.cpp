/*
 * Both methods accept the call and run only the NOT_BUILT_YET marker; no button state is kept.
 */
#include "Game/Application/CGooglePlusOneService.h"

#include "Engine/Platform/NotBuiltYet.h"

void CGooglePlusOneService::showButton(const std::string&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CGooglePlusOneService::hideButton()
{
    NOT_BUILT_YET;
}
