#include "Game/HUD/Scene3HUD.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

Scene3HUD* Scene3HUD::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void Scene3HUD::onEnter()
{
    NOT_BUILT_YET;
}

void Scene3HUD::onExit()
{
    NOT_BUILT_YET;
}

void Scene3HUD::onSubTaskProgressed(int, int, int, int)
{
    NOT_BUILT_YET;
}

void Scene3HUD::initTCBar()
{
    NOT_BUILT_YET;
}

engine::Point Scene3HUD::getInfoBarGroupPos()
{
    NOT_BUILT_YET;
    return {};
}

void Scene3HUD::initExpsBar()
{
    NOT_BUILT_YET;
}

void Scene3HUD::initCoinBar()
{
    NOT_BUILT_YET;
}

void Scene3HUD::initRCBar()
{
    NOT_BUILT_YET;
}

void Scene3HUD::showLoadingAnimation()
{
    NOT_BUILT_YET;
}

void Scene3HUD::gameStateParseFinished()
{
    NOT_BUILT_YET;
}

void Scene3HUD::connectParseGameStateFinishedSignal()
{
    NOT_BUILT_YET;
}

void Scene3HUD::giftBoxHighLight()
{
    NOT_BUILT_YET;
}

void Scene3HUD::backHomeBtnHighLight()
{
    NOT_BUILT_YET;
}

void Scene3HUD::showDailyQuestBtn()
{
    NOT_BUILT_YET;
}

void Scene3HUD::showActiveIcon()
{
    NOT_BUILT_YET;
}

void Scene3HUD::closeActiveIcon()
{
    NOT_BUILT_YET;
}

void Scene3HUD::resetMessageCount()
{
    NOT_BUILT_YET;
}

void Scene3HUD::updateMessageCount(float)
{
    NOT_BUILT_YET;
}

void Scene3HUD::startShakeAnimation(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void Scene3HUD::runEffectAnimation(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void Scene3HUD::playEffectSound(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void Scene3HUD::infoAnimationOver(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void Scene3HUD::showLockingHint(const std::string&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void Scene3HUD::switchToSecondFarm(const engine::Point&)
{
    NOT_BUILT_YET;
}

void Scene3HUD::updateExpBar(int)
{
    NOT_BUILT_YET;
}

engine::MenuItem* Scene3HUD::getBtnOnHud(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* Scene3HUD::getGiftBoxIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* Scene3HUD::getChatBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Point Scene3HUD::getBtnPosition(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getExpPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getCoinPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getGiftBoxPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getRCImagePosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getBackHomeBtnPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getChatBtnPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getExpBarStarPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point Scene3HUD::getExpBarGiftBoxPos()
{
    NOT_BUILT_YET;
    return {};
}
