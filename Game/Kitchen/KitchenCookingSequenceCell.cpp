/*
 * Defines KitchenCookingSequenceCell's creation, selection, icon and appear or disappear methods,
 * whose bodies run the NOT_BUILT_YET marker. None calls another, so create() does not reach
 * init(), and the paired methods share no state.
 */
#include "Game/Kitchen/KitchenCookingSequenceCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Yields null for any arguments, so a caller must check the pointer before it adds the cell to a
// parent. The handler comes by const reference and no copy is kept.
KitchenCookingSequenceCell* KitchenCookingSequenceCell::create(int, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool KitchenCookingSequenceCell::init(int, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookingSequenceCell::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::onExit()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::selected()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::unselected()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::trySetProductSequenceIcon(int)
{
    NOT_BUILT_YET;
}

// The path is neither read nor stored, so the caller's buffer need not outlive the call.
void KitchenCookingSequenceCell::setProductSequenceIcon(const char*)
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::setAllItemsOpacity(int)
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::appear()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::disappear()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::childrenAppearAction()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::childrenDisappearAction()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::childAppearAction(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::childDisappearAction(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::removeBGPanel()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::productSelectAction()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::productUnselectAction()
{
    NOT_BUILT_YET;
}

void KitchenCookingSequenceCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
