#include "Game/Fishing/Scene/CFishingScene.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void CFishingScene::enter()
{
    NOT_BUILT_YET;
}

void CFishingScene::exit()
{
    NOT_BUILT_YET;
}

CFishingScene* CFishingScene::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingScene::CFishingScene()
{
    NOT_BUILT_YET;
}

CFishingScene::~CFishingScene() = default;

bool CFishingScene::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingScene::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingScene::onExit()
{
    NOT_BUILT_YET;
}

void CFishingScene::refresh()
{
    NOT_BUILT_YET;
}

bool CFishingScene::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingScene::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingScene::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingScene::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingScene::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

HUDLayer* CFishingScene::getHUDLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingLayer* CFishingScene::getFishingLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Point CFishingScene::getRodBtnPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CFishingScene::getHookBtnPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CFishingScene::getBaitBarrelPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CFishingScene::getModeSelectIconPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CFishingScene::getNetPeriodIconPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CFishingScene::getBackHomeBtnPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Node* CFishingScene::getBtn(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingRodSelectLayer* CFishingScene::getRodSelectLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingHookSelectLayer* CFishingScene::getHookSelectLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingBaitTradeLayer* CFishingScene::getBaitTradeLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Rect CFishingScene::getDisablePullRodArea()
{
    NOT_BUILT_YET;
    return {};
}

void CFishingScene::showFishingRodSelectLayer(CFishingRod*)
{
    NOT_BUILT_YET;
}

void CFishingScene::showFishingHookSelectLayer()
{
    NOT_BUILT_YET;
}

void CFishingScene::showFishingBaitTradeLayer()
{
    NOT_BUILT_YET;
}

void CFishingScene::showFishingAchievementLayer(bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::showBoostSelectFishLayer(StoreData*)
{
    NOT_BUILT_YET;
}

void CFishingScene::placeFishTool()
{
    NOT_BUILT_YET;
}

void CFishingScene::hideFishRod()
{
    NOT_BUILT_YET;
}

void CFishingScene::showFishingUINode(bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::showTip(const std::string&)
{
    NOT_BUILT_YET;
}

void CFishingScene::spriteFlyAction(engine::Sprite*, const engine::Point&, float, bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::onRequestUpdateFishPoolSuccessed()
{
    NOT_BUILT_YET;
}

void CFishingScene::addRodImage(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingScene::addHookImage(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingScene::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingScene::fadeOutToExit()
{
    NOT_BUILT_YET;
}

void CFishingScene::onSubTaskCompleted(const std::set<TaskProgressData>&)
{
    NOT_BUILT_YET;
}

void CFishingScene::onInternetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
