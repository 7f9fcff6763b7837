/*
 * Shows and hides a plus-one button through Java calls; the position is cut to whole numbers, so
 * 10.7 becomes 10.
 */
#include "Game/Session/Application/CGooglePlusOneService.h"

#include "Engine/Base/Geometry.h"
#include "Library/Platform/JNIEnvPtr.h"

void CGooglePlusOneService::showButton(const std::string& url, const engine::Point& position)
{
    engine::java::run(Zentik::nativeUtils, "showPlusOneButton", url, static_cast<int>(position.x),
                      static_cast<int>(position.y));
}

void CGooglePlusOneService::hideButton()
{
    engine::java::run(Zentik::nativeUtils, "hidePlusOneButton");
}
