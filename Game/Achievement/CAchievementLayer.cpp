/*
 * Supplies the bodies of the achievement panel. Apart from the constructor's call to its base and
 * the defaulted destructor, they run NOT_BUILT_YET and touch no state, so no method here calls
 * another and m_dataSource is left alone. Methods with a result give the negative one: null from
 * create, false from init, the init helpers and respondToBackBtn. Callers therefore have to treat
 * null and false as ordinary answers.
 */
#include "Game/Achievement/CAchievementLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Achievement/CAchievementContext.h"

CAchievementLayer* CAchievementLayer::create()
{
    NOT_BUILT_YET;
    // No layer is constructed on this path, so a caller has to test the pointer before adding it
    // to a scene.
    return nullptr;
}

// The base constructor runs before the members of this class exist. Passing layoutFile is still
// valid because it is a static constexpr constant and not part of the object; m_dataSource could
// not be used here.
CAchievementLayer::CAchievementLayer() : QMLayer(layoutFile, true, "CAchievementLayer")
{
    NOT_BUILT_YET;
}

CAchievementLayer::~CAchievementLayer() = default;

bool CAchievementLayer::init()
{
    NOT_BUILT_YET;
    // False comes straight from here: initPanel, initMenu and initProgressLabel are not called
    // first, so the result says nothing about them.
    return false;
}

void CAchievementLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CAchievementLayer::onExit()
{
    NOT_BUILT_YET;
}

void CAchievementLayer::close()
{
    NOT_BUILT_YET;
}

bool CAchievementLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CAchievementLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CAchievementLayer::updateCompletedLabel()
{
    NOT_BUILT_YET;
}

void CAchievementLayer::initRewardingMark()
{
    NOT_BUILT_YET;
}

void CAchievementLayer::showRewardingMark(AchievementCategory)
{
    NOT_BUILT_YET;
}

bool CAchievementLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CAchievementLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

bool CAchievementLayer::initProgressLabel()
{
    NOT_BUILT_YET;
    return false;
}

void CAchievementLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CAchievementLayer::selectedCategoryBtn(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void CAchievementLayer::showNoAchievementLabel(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void CAchievementLayer::checkAchievementState()
{
    NOT_BUILT_YET;
}
