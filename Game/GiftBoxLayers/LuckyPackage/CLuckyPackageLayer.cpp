/*
 * Holds the general part of the lucky package layer: creation, layout binding, touches, texts,
 * menu handlers and rewards. The bodies run the NOT_BUILT_YET macro, ignore their arguments and
 * return null, false, 0 or an empty handler where a result is due. The methods for the pages are
 * defined in CLuckyPackageLayerPages.cpp and belong to the same class.
 */
#include "Game/GiftBoxLayers/LuckyPackage/CLuckyPackageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/UI/Widget/IconData.h"

CLuckyPackageLayer::CLuckyPackageLayer()
{
    NOT_BUILT_YET;
}

// Defaulted, so the clean-up is just what the destructors of the members and the base classes do.
CLuckyPackageLayer::~CLuckyPackageLayer() = default;

// Answers null for any three numbers, so the result has to be tested before it is shown.
CLuckyPackageLayer* CLuckyPackageLayer::create(int, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CLuckyPackageLayer::init(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

// False is the answer for each member name, and the node passed in is not kept.
bool CLuckyPackageLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// The handler is value-initialised, whichever selector name is asked for.
engine::MenuHandler CLuckyPackageLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CLuckyPackageLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CLuckyPackageLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

bool CLuckyPackageLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CLuckyPackageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CLuckyPackageLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CLuckyPackageLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::setTitle(const char*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::setTitleIcon(const char*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::setButtonStr(const char*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::setIfLight(bool)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::onMenuGetReward(engine::Object*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::onMenuClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::reductLuckypackage()
{
    NOT_BUILT_YET;
}

// The result is false on each call, so a caller must not wait in a loop for it to turn true.
bool CLuckyPackageLayer::refreshGiftBox()
{
    NOT_BUILT_YET;
    return false;
}

bool CLuckyPackageLayer::initMaskLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool CLuckyPackageLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CLuckyPackageLayer::initMenuItems()
{
    NOT_BUILT_YET;
    return false;
}

void CLuckyPackageLayer::showInfoBarAnimation()
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::addReward()
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::claimReward(float)
{
    NOT_BUILT_YET;
}

// Two overloads share this name, one for an IconType and one for text. Both give 0, and a literal
// 0 as argument could also be read as a null pointer, so pass a typed value.
int getInfoBarType(IconType)
{
    NOT_BUILT_YET;
    return 0;
}

int getInfoBarType(const char*)
{
    NOT_BUILT_YET;
    return 0;
}
