/*
 * Shows the rare-seed building with an animation for how far the lab has come, and a help bubble
 * on a close friend's farm. Loading the skin reads the lab state and picks the first animation;
 * updateRareSeedBuilding later compares that stored state with the skill manager and plays the
 * change. The bubble hangs on a node of its own inside the building, so it can be scaled and moved
 * alone. It goes when help is used up, whether a click or an event tells so.
 */
#include "Game/Goods/LabBarn/RareSeedBuilding.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Layout/AnimationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnBuilding.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

using engine::Node;

namespace
{
RareSeedsController* getSeeds()
{
    return RareSeedsController::getInstance();
}
}

RareSeedBuilding* RareSeedBuilding::create()
{
    return engine::make<RareSeedBuilding>();
}

RareSeedBuilding::RareSeedBuilding() = default;

RareSeedBuilding::~RareSeedBuilding() = default;

bool RareSeedBuilding::init()
{
    return Node::init() && loadBuildingSkin();
}

void RareSeedBuilding::onEnter()
{
    OuterAreaBase::onEnter();
    checkCanBeHelped();
    if (GlobalData::instance()->isBuddy())
        getApp()->getEventCenter()->sigBuddyFluidInfoChanged.connect(this, &RareSeedBuilding::buddyHelped);
}

void RareSeedBuilding::onExit()
{
    // Disconnects whichever farm shows, so that no signal reaches a building that has left the
    // map.
    getApp()->getEventCenter()->sigBuddyFluidInfoChanged.disconnect(this);
    OuterAreaBase::onExit();
}

bool RareSeedBuilding::isUnlocked()
{
    return SkillManager::sharedInstance()->isRareSeedsBarnUnlock();
}

void RareSeedBuilding::onClickedIfLocked()
{
    showLabLockedTip();
}

void RareSeedBuilding::onClickedIfUnlocked()
{
    openUI();
}

void RareSeedBuilding::openUI()
{
    getApp()->getLuaService()->executeScript("rare_seeds/launcher.lua"); // each time
}

// What it shows

void RareSeedBuilding::play(const char* sequence)
{
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed(sequence);
}

bool RareSeedBuilding::loadBuildingSkin()
{
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    lab.read(false);
    // A locked lab plays "uc1", an unlocked one without classes "uc2", and one with any class, say
    // {1}, "idle".
    play(!lab.isUnlocked ? "uc1" : lab.skillClasses.empty() ? "uc2" : "idle");
    return true;
}

void RareSeedBuilding::updateRareSeedBuilding()
{
    constexpr int firstSeedClass = 2;
    constexpr int lastSeedClass = 3;
    // One step per call: when the lab has just opened, only "upgrade1" plays, and a class that is
    // already recorded waits for the next call.
    if (!lab.isUnlocked && SkillManager::sharedInstance()->isLabUnlock())
    {
        play("upgrade1");
        lab.isUnlocked = true;
        return;
    }
    const std::vector<int> classes = SkillManager::sharedInstance()->getClassRecord();
    // Only the step from no class to some class is played.
    if (!lab.skillClasses.empty() || classes.empty())
        return;
    play("upgrade2");
    // Stored before the check below, so that "upgrade2" does not play again on the next call even
    // if this one ends early.
    lab.skillClasses = classes;
    // Classes {1} end here; {1, 2} go on to the script and the fluid counter.
    if (std::none_of(classes.begin(), classes.end(),
                     [](int skill) { return skill >= firstSeedClass && skill <= lastSeedClass; }))
        return;
    CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "rareSeedsBarnUnlock");
    HUDLayer* const hud = hudOnScreen();
    if (CInfoBarGroup* const counters = hud ? hud->getInfoBarGroup() : nullptr)
        counters->addInfoTypeHalfWay(kPropertyFluid);
}

// Help for a close friend

void RareSeedBuilding::checkCanBeHelped()
{
    if (GlobalData::instance()->isBuddy() && getSeeds()->ifAnimalMachineHelpalbe())
        showBubble();
    else
        removeBubble();
}

void RareSeedBuilding::showBubble()
{
    constexpr float part = 0.45f; ///< of the building's width
    // One bubble at a time, and without the building's node there is nothing to measure or hang it
    // on.
    if (helpBubble || !m_buildingNode)
        return;
    const engine::Size& size = m_buildingNode->getContentSize();
    if (!bubbleParent)
    {
        bubbleParent = Node::create();
        bubbleParent->setContentSize(size);
        // Anchored at the middle of its lower edge and placed at the middle of the building's, so
        // scaling keeps it centred.
        bubbleParent->setAnchorPoint({0.5f, 0});
        bubbleParent->setPosition(0.5f * size.width, 0);
        m_buildingNode->addChild(bubbleParent);
    }
    helpBubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
    helpBubble->init("panelui_shuihu.png", bubbleParent, {this, &RareSeedBuilding::onClickHelp}, "bubble_collect.png");
    helpBubble->showBubble();
    const Node* const background = helpBubble->getBubbleBackGround();
    if (!background)
        return;
    // Cancels the background's own scale. For a building 200 wide and a background 120 wide at
    // scale 0.5, this is 90 / 120 / 0.5 = 1.5, and the background then shows 120 * 0.5 * 1.5 = 90
    // wide.
    bubbleScale = part * size.width / background->getContentSize().width / background->getScale();
    bubbleParent->setScale(bubbleScale);
    constexpr float roof = 0.75f; ///< of the building's height
    // Measured after scaling, which moves the background. Going through world space gives its
    // height in the building's units: at 110 in a building 200 high, the parent rises by 150 - 110
    // = 40.
    const float present = m_buildingNode->convertToNodeSpace(background->convertToWorldSpaceAR({})).y;
    bubbleParent->setPositionY(bubbleParent->getPositionY() + roof * size.height - present);
}

void RareSeedBuilding::removeBubble()
{
    if (helpBubble)
        helpBubble->removeBubble(bubbleParent);
    helpBubble = nullptr;
    // The parent goes too, because showBubble adds to its position; a reused one would start from
    // the raised place.
    if (bubbleParent)
        bubbleParent->removeFromParent();
    bubbleParent = nullptr;
}

void RareSeedBuilding::onClickHelp(engine::Object* sender)
{
    constexpr float pulse = 0.1f;
    constexpr float larger = 1.1f;
    // Holds the building until the handler ends, since the calls below may release it while its
    // members are still needed.
    const engine::Ref<RareSeedBuilding> keep(this);
    if (bubbleParent)
        bubbleParent->runAction(engine::Sequence::create(
            {engine::ScaleTo::create(pulse, bubbleScale * larger), engine::ScaleTo::create(pulse, bubbleScale)}));
    // The list keeps what the player did; the visited farm's record goes with the visit.
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    RareSeedsController* const seeds = getSeeds();
    // Refused help takes the bubble away and gives no reward.
    if (!neighbour || !seeds->tryAnimalMachineHelp())
        return removeBubble();

    GameScene* const farm = GameScene::sharedInstance();
    if (HUDLayer* const hud = farm->getHUDLayer2())
        hud->showDisPlayInfoBar(kPropertyBuddyFluid);
    const int experience = seeds->getExpAddForTakeCare();
    const int relation = seeds->getRelationAddForTakeCare();
    GlobalData::instance()->addExperience(experience);
    // Summed in 64 bits, so the addition itself can't overflow an int.
    neighbour->setRelationExp(nearestInt(int64_t{neighbour->getRelationExp()} + relation), true);
    // With 5 and 10 this reads "+5 XP,+10 neighbours_xp".
    const std::string gained = "+" + std::to_string(experience) + " XP,+" + std::to_string(relation) + " neighbours_xp";
    const auto* const button = dynamic_cast<const Node*>(sender);
    // Without a button to start from, the rewards fly from the world's origin.
    QMAnimation::flyRewards(gained, button ? button->convertToWorldSpaceAR({}) : engine::Point(), farm);
    // Asked after the relation was raised, so that the gain from this help counts towards the
    // level.
    const int level = controllers()->getNeighborController()->getCloseFriendLevel(neighbour->getRelationExp());
    getApp()->getEventCenter()->sigBuddyHelped(neighbour->getRareseedsHelpedTimes(),
                                               seeds->getHelpTimesForLevel(level));
    if (seeds->isHelpTimeOut(neighbour))
        removeBubble();
}

void RareSeedBuilding::buddyHelped(int times, int allowed)
{
    // The bubble stays at 2 of 3 helps and goes at 3 of 3.
    if (times >= allowed)
        removeBubble();
}
