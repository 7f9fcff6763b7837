#include "Game/Fishing/Panels/CFishingRodSelectLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingRodSelectLayer* CFishingRodSelectLayer::create(CFishingRod*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingRodSelectLayer::CFishingRodSelectLayer()
{
    NOT_BUILT_YET;
}

CFishingRodSelectLayer::~CFishingRodSelectLayer() = default;

CFishingRod* CFishingRodSelectLayer::getPromoteRod() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingRodSelectLayer::setPromoteRod(CFishingRod*)
{
    NOT_BUILT_YET;
}

void CFishingRodSelectLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingRodSelectLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CFishingRodSelectLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CFishingRodSelectLayer::getGuideSelectBtn(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingRodSelectLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
