/*
 * Defines the methods of ProducingStatusUI as bodies that run NOT_BUILT_YET and, where a result is
 * due, return a fixed one. Arguments are unnamed and unused, and no body names a member, so the
 * results don't depend on the order of calls. Pointers to nodes come back null, flags false and
 * strings empty.
 */
#include "Game/ProgressWidget/ProducingStatusUI.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null for any arguments, so a caller has to test it before use.
ProducingStatusUI* ProducingStatusUI::create(int, const char*, ProducingStatusUIDelegate*, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

ProducingStatusUI::ProducingStatusUI()
{
    NOT_BUILT_YET;
}

ProducingStatusUI::~ProducingStatusUI() = default;

// False whatever is passed in, which matches the null from create.
bool ProducingStatusUI::init(int, const char*, ProducingStatusUIDelegate*, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

void ProducingStatusUI::showRemainingTime(bool)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::showQuicken(bool)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::showUpperNode(bool, bool)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::runOpenAnimation()
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::onFinished()
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::destroy()
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::updateScale()
{
    NOT_BUILT_YET;
}

// The result is a string literal: it stays valid for the whole run, must not be freed and, unlike
// the node getters' results, is not null.
const char* ProducingStatusUI::getProduct() const
{
    NOT_BUILT_YET;
    return "";
}

void ProducingStatusUI::setProduct(const char*)
{
    NOT_BUILT_YET;
}

engine::Node* ProducingStatusUI::getProductNode() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* ProducingStatusUI::getTouchArea() const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool ProducingStatusUI::isUserProperty()
{
    NOT_BUILT_YET;
    return false;
}

// The empty braces make an empty std::string, which the caller owns.
std::string ProducingStatusUI::getProductIcon()
{
    NOT_BUILT_YET;
    return {};
}

void ProducingStatusUI::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::onEnter()
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::onExit()
{
    NOT_BUILT_YET;
}

// False for any name; the node passed in is not kept.
bool ProducingStatusUI::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void ProducingStatusUI::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::updateQuickenBar(float)
{
    NOT_BUILT_YET;
}

void ProducingStatusUI::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
