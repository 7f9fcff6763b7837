/*
 * Builds and runs the panel of the update gift, split into setup steps, text getters, button
 * handling and reward calls. The steps are not chained: init doesn't call initConfig, initBtn or
 * initContent, and menuCall doesn't call requestReward. The getters return empty strings and
 * create returns null.
 */
#include "Game/AppUpdate/CUpdateGiftLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CUpdateGiftLayer* CUpdateGiftLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CUpdateGiftLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CUpdateGiftLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CUpdateGiftLayer::close()
{
    NOT_BUILT_YET;
}

// False tells the caller that the back button was not used up here.
bool CUpdateGiftLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CUpdateGiftLayer::initConfig()
{
    NOT_BUILT_YET;
    return false;
}

std::string CUpdateGiftLayer::getTitleString()
{
    NOT_BUILT_YET;
    return {};
}

std::string CUpdateGiftLayer::getTipString()
{
    NOT_BUILT_YET;
    return {};
}

std::string CUpdateGiftLayer::getDescString()
{
    NOT_BUILT_YET;
    return {};
}

void CUpdateGiftLayer::initBtn()
{
    NOT_BUILT_YET;
}

void CUpdateGiftLayer::initContent()
{
    NOT_BUILT_YET;
}

void CUpdateGiftLayer::menuCall(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CUpdateGiftLayer::checkFlyToGiftBox()
{
    NOT_BUILT_YET;
    return false;
}

// Separate from close: neither calls the other.
void CUpdateGiftLayer::closePanel()
{
    NOT_BUILT_YET;
}

engine::Point CUpdateGiftLayer::getFlyPosition()
{
    NOT_BUILT_YET;
    return {};
}

void CUpdateGiftLayer::requestReward()
{
    NOT_BUILT_YET;
}

// Not called by requestReward, so asking for a reward doesn't by itself lead here.
void CUpdateGiftLayer::receiveGift()
{
    NOT_BUILT_YET;
}
