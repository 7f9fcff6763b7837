/*
 * Hands out one shared AnimationCallback through getCallbacker(). Its methods take a node and a
 * data pointer and leave both untouched.
 */
#include "Game/Fx/AnimationCallback.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

void AnimationCallback::remove(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void AnimationCallback::show(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void AnimationCallback::sparkle(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

AnimationCallback* getCallbacker()
{
    // A function-local static is made once, on the first call, even with several threads. Later
    // calls get the same object.
    static Zentik::Lasting<AnimationCallback> one;
    return one.get();
}
