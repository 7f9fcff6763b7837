/*
 * Opens and closes a web view by calling Java. The frame's numbers are cut to whole pixels toward
 * zero, so a width of 320.9 arrives as 320.
 */
#include "Framework/Device/WebViewUtility.h"

#include "Engine/Base/Geometry.h"
#include "Library/Platform/JNIEnvPtr.h"
#include "Library/Platform/NativeInterpreter.h"

namespace Zentik
{
void WebViewUtility::openURL(const char* url, const engine::Rect& frame, bool)
{
    engine::java::run(nativeUtils, "openWebView", url, static_cast<int>(frame.origin.x),
                      static_cast<int>(frame.origin.y), static_cast<int>(frame.size.width),
                      static_cast<int>(frame.size.height));
}

void WebViewUtility::close()
{
    NativeInterpreter::callStaticVoidMethod(nativeUtils, "destroyWebView");
}
}
