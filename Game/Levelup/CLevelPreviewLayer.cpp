/*
 * Defines CLevelPreviewLayer's setup, texts, buttons and reward flight, whose bodies run the
 * NOT_BUILT_YET marker. init() answers false without calling initConfig(), initBtn() or
 * initContent(), and the three text getters give empty strings.
 */
#include "Game/Levelup/CLevelPreviewLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Null is the result, so a caller must test it before showing the layer.
CLevelPreviewLayer* CLevelPreviewLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CLevelPreviewLayer::~CLevelPreviewLayer() = default;

bool CLevelPreviewLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CLevelPreviewLayer::onEnter()
{
    NOT_BUILT_YET;
}

bool CLevelPreviewLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CLevelPreviewLayer::initConfig()
{
    NOT_BUILT_YET;
    return false;
}

std::string CLevelPreviewLayer::getTitleString()
{
    NOT_BUILT_YET;
    return {};
}

std::string CLevelPreviewLayer::getTipString()
{
    NOT_BUILT_YET;
    return {};
}

std::string CLevelPreviewLayer::getDescString()
{
    NOT_BUILT_YET;
    return {};
}

void CLevelPreviewLayer::initBtn()
{
    NOT_BUILT_YET;
}

void CLevelPreviewLayer::initContent()
{
    NOT_BUILT_YET;
}

void CLevelPreviewLayer::menuCall(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CLevelPreviewLayer::checkFlyToGiftBox()
{
    NOT_BUILT_YET;
    return false;
}

void CLevelPreviewLayer::closePanel()
{
    NOT_BUILT_YET;
}

// Gives a default-built point, returned by value, which needs the complete type.
engine::Point CLevelPreviewLayer::getFlyPosition()
{
    NOT_BUILT_YET;
    return {};
}

void CLevelPreviewLayer::rewardFlyToGiftBox()
{
    NOT_BUILT_YET;
}
