#include "Game/UI/Scroll/ScrollViewDelegateEx.h"

#include "Engine/Platform/NotBuiltYet.h"

void ScrollViewDelegateEx::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}
