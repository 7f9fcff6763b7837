/*
 * Entry points behind the settings panel's buttons, snow switch and Game Center login, each with
 * NOT_BUILT_YET as its whole body.
 */
#include "Game/Setting/NewSettingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void NewSettingLayer::initSettingButtons()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewSettingLayer::toggleSnow()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::showGameCenter()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onGameCenterLoginFinished()
{
    NOT_BUILT_YET;
}
