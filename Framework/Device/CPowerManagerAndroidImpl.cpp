/*
 * Passes brightness straight to and from Java without keeping a copy, so each read asks Java anew.
 */
#include "Framework/Device/CPowerManagerAndroidImpl.h"

#include "Library/Platform/JNIEnvPtr.h"

namespace Zentik
{
float CPowerManagerAndroidImpl::getBrightness()
{
    return engine::java::call(nativeUtils, "getBrightness", 0.0f);
}

void CPowerManagerAndroidImpl::setBrightness(float brightness)
{
    engine::java::run(nativeUtils, "setBrightness", brightness);
}
}
