/*
 * Plays "start" in a loop when an activity is running as the circus enters the scene or is put
 * down after a move. Each completion callback starts it again, while drawing, touches and opening
 * the feature stay with ConstructableBuilding.
 */
#include "Game/Objects/Building/Circus.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Session/Application/GameApplication.h"

Circus* Circus::create(AreaData* record)
{
    auto* const circus = engine::autoreleased(new Circus(record));
    return circus->init() ? circus : nullptr;
}

void Circus::startAction()
{
    runAnimation("start");
}

void Circus::stopAction()
{
    runAnimation("idle");
}

void Circus::onEnter()
{
    ConstructableBuilding::onEnter();
    if (ActivityUtil::hasActivityProcessing())
        startAction();
}

void Circus::completedAnimationSequenceNamed(const char* name)
{
    const std::string played = name; // the next animation may end this one's entry
    // Once "start" runs, the activity isn't asked about again: the loop lasts until another
    // animation such as "idle" replaces it.
    if (played == "start" || (played == "move_down" && ActivityUtil::hasActivityProcessing()))
        startAction();
    ConstructableBuilding::completedAnimationSequenceNamed(played.c_str());
}

void Circus::onTappedInNeighbor()
{
    ConstructableBuilding::onTappedInNeighbor();
}

void Circus::onTappedInHome()
{
    if (GlobalData::instance()->isNeighbor())
        return;
    // create passes no feature, and openUI does nothing without one.
    if (!m_feature)
        m_feature = getApp()->getFeatureManager()->getFeature("custom_activity");
    ConstructableBuilding::onTappedInHome();
}
