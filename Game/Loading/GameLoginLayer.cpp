/*
 * Login screen methods that, apart from the defaulted destructor, run the NOT_BUILT_YET marker and
 * return null or false where a value is due. The callbacks for sign-in, privacy, splash and menu
 * don't call each other or the methods that show buttons, so no flow runs from one to the next.
 */
#include "Game/Loading/GameLoginLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null for either value of the flag. Test the result before handing it on as a scene.
engine::Scene* GameLoginLayer::scene(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

GameLoginLayer* GameLoginLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

GameLoginLayer::GameLoginLayer()
{
    NOT_BUILT_YET;
}

// Defined here and not in the class, so members are destroyed where this file's includes are in
// sight.
GameLoginLayer::~GameLoginLayer() = default;

bool GameLoginLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void GameLoginLayer::showButtons(bool)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::setButtonsEnable(bool)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::showLoginButtons()
{
    NOT_BUILT_YET;
}

void GameLoginLayer::addNodes()
{
    NOT_BUILT_YET;
}

void GameLoginLayer::addVersionLabel()
{
    NOT_BUILT_YET;
}

// None of the three strings nor the number is read or kept, so the caller may free its text right
// after the call.
void GameLoginLayer::showAlert(const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
}

// Success and failure take the same path, as the flag isn't read.
void GameLoginLayer::onUserAuth(bool)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onResponsePrivacy()
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onSplashDismiss()
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onSplashReady(SplashAble*)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onEnter()
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onExit()
{
    NOT_BUILT_YET;
}

// Declines the touch, which by the cocos2d convention keeps its moved and ended callbacks from
// coming.
bool GameLoginLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void GameLoginLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::refreshLightloadingFlag(float)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onCheckInitStatus(float)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GameLoginLayer::onAgreePrivacy(engine::Object*)
{
    NOT_BUILT_YET;
}
