#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::onMapStateChanged(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::setEditMode(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::relocateBPLayer(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::showSkillLayer(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::playShowBtnAnimation(engine::MenuItem*, const engine::Point&, bool, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void HUDLayer::showTransparentBtn(bool, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void HUDLayer::setTransparentBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::setTransparentBtnImg(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

void HUDLayer::showBatchActionBtn(bool, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void HUDLayer::setBatchActionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::setMovingButtonEnabled(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::enterFlatMode()
{
    NOT_BUILT_YET;
}

void HUDLayer::setFlatMode()
{
    NOT_BUILT_YET;
}

void HUDLayer::startDownloadCall()
{
    NOT_BUILT_YET;
}

void HUDLayer::setIconImage(const std::string&)
{
    NOT_BUILT_YET;
}

void HUDLayer::setIconImageSpriteFrame(const std::string&)
{
    NOT_BUILT_YET;
}

void HUDLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void HUDLayer::invalidOperate()
{
    NOT_BUILT_YET;
}
