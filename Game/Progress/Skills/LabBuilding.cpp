/*
 * Shows the lab on the farm and turns taps into unlocking it or opening its panel. The saved lab
 * state picks the first animation; after that, each finished sequence chooses its successor in
 * completedAnimationSequenceNamed, so the building never stands still. Unlocking goes through
 * SkillManager and also refreshes the two neighbouring buildings.
 */
#include "Game/Progress/Skills/LabBuilding.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/LabBarn/LabBarnBuilding.h"
#include "Game/Goods/LabBarn/LabState.h"
#include "Game/Goods/LabBarn/RareSeedBuilding.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <cstring>

LabBuilding* LabBuilding::create()
{
    return engine::make<LabBuilding>();
}

bool LabBuilding::init()
{
    if (!Node::init() || !loadBuildingSkin())
        return false;
    setAutoBatchEnabled(true);
    return true;
}

bool LabBuilding::loadBuildingSkin()
{
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    // A skin without animations still counts as loaded; play then does nothing.
    if (!m_animationManager)
        return true;
    LabState lab;
    lab.read(false);
    play(lab.isUnlocked ? "idle" : "uc");
    return true;
}

void LabBuilding::play(const char* sequence)
{
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed(sequence);
}

void LabBuilding::completedAnimationSequenceNamed(const char* name)
{
    constexpr struct
    {
        const char* part;
        const char* next;
    } chain[] = {
        {"seeds", "idle_seeds"}, {"tree", "idle_tree"}, {"animal", "idle_animal"}, {"machine", "idle_machine"}};
    // A name that contains a part leads to the idle sequence of that part. "idle_seeds" contains
    // "seeds" too, so it repeats itself.
    for (const auto& [part, next] : chain)
        if (std::strstr(name, part))
            return play(next);
    // "upgrade" settles into "idle", while other names, such as "uc" and "idle", loop.
    play(std::strcmp(name, "upgrade") == 0 ? "idle" : name);
}

// Taps

bool LabBuilding::isTouched(engine::Touch* touch)
{
    auto* const barn = dynamic_cast<LabBarnBuilding*>(findOuterBuilding(kLabBarnTag));
    auto* const seeds = dynamic_cast<RareSeedBuilding*>(findOuterBuilding(kRareSeedBuildingTag));
    // A tap that hits one of the buildings in front is left to that building, even where it also
    // lies on the lab.
    if ((barn && barn->isTouched(touch)) || (seeds && seeds->isTouched(touch)))
        return false;
    return containsTouchLocation(touch, m_buildingNode);
}

bool LabBuilding::isUnlocked()
{
    return SkillManager::sharedInstance()->isLabUnlock();
}

void LabBuilding::onClickedIfLocked()
{
    constexpr int lockedEvent = 4;
    SkillManager* const skills = SkillManager::sharedInstance();
    // Below the unlock level the tap only shows the event and changes nothing; at exactly that
    // level the lab unlocks.
    if (GlobalData::instance()->getPlayerData()->getLevel() < skills->getLabUnlockLevel())
        return GameScene::sharedInstance()->showLightHouseKeyEvent(lockedEvent);
    skills->unlockLab();
    play("upgrade");
    skills->openPlaySkillUI();
    // Comes after unlockLab, so that both neighbours update with the lab already unlocked.
    if (auto* const barn = dynamic_cast<LabBarnBuilding*>(findOuterBuilding(kLabBarnTag)))
        barn->updateAppearance();
    if (auto* const seeds = dynamic_cast<RareSeedBuilding*>(findOuterBuilding(kRareSeedBuildingTag)))
        seeds->updateRareSeedBuilding();
}

void LabBuilding::onClickedIfUnlocked()
{
    openUI();
}

void LabBuilding::playProfessionAnim(int)
{
    play("upgrade");
}

void LabBuilding::openUI()
{
    SkillManager::sharedInstance()->openLabUI();
}
