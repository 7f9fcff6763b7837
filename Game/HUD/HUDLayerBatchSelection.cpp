#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::batchActionBtnClicked()
{
    NOT_BUILT_YET;
}

void HUDLayer::setBatchBtnSelected(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::batchActionCheckClicked(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

void HUDLayer::setSellButtonEnabled(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::abandonBatchAction()
{
    NOT_BUILT_YET;
}

void HUDLayer::transparentBtnClicked(engine::MenuItemSprite*, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::transparentBtnCallBack()
{
    NOT_BUILT_YET;
}

void HUDLayer::settransparent(bool)
{
    NOT_BUILT_YET;
}
