/*
 * Defines the view for finishing a producer's work: its life in the scene, its animations, its
 * touches and the product it shows. The functions that return nodes give null, the counts and ids
 * are zero and the checks are false. A caller therefore has to test each node before it adds it as
 * a child or runs an action on it.
 */
#include "Game/Skill/Cast/SkillProduce.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/SkillManager.h"

SkillProduce* SkillProduce::create(AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillProduce::~SkillProduce() = default;

// Replaces the SkillViewBase::init that has the same parameters. Other init overloads of the base
// stay callable through the using-declaration in the header.
bool SkillProduce::init(SkillId, AreaBase*, SkillControllerBase*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillProduce::onEnter()
{
    NOT_BUILT_YET;
}

void SkillProduce::onExit()
{
    NOT_BUILT_YET;
}

// The manager is a pointer to a pointer, so it can serve as an output. It is not written here, and
// a caller should set its own pointer to null before the call.
engine::Node* SkillProduce::createMainNode(engine::AnimationManager**, engine::Object*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillProduce::runMainAnim()
{
    NOT_BUILT_YET;
}

void SkillProduce::runPostAnim()
{
    NOT_BUILT_YET;
}

void SkillProduce::runOwnerClickAnim(engine::Node*, int)
{
    NOT_BUILT_YET;
}

// False tells the caller that the touch was not taken.
bool SkillProduce::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillProduce::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillProduce::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SkillProduce::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

int SkillProduce::getProductCount()
{
    NOT_BUILT_YET;
    return 0;
}

int SkillProduce::getProductId()
{
    NOT_BUILT_YET;
    return 0;
}

// False lets the tap go on, since true is the answer that refuses it.
bool SkillProduce::isInBlackListAndValid()
{
    NOT_BUILT_YET;
    return false;
}

// Like createMainNode, this leaves the caller's manager pointer as it was.
engine::Node* SkillProduce::createMainNode2(engine::AnimationManager**, engine::Object*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillProduce::loadProductPlist()
{
    NOT_BUILT_YET;
}

engine::Node* SkillProduce::getProductSprite()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillProduce::collectCake(engine::Node*)
{
    NOT_BUILT_YET;
}

void SkillProduce::setCakeVisible(engine::Node*)
{
    NOT_BUILT_YET;
}
