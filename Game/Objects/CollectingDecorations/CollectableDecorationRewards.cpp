/*
 * Pays the player for decorations and for the horn. Collecting on the own farm runs from
 * collectReward or collectRewardWithoutChild through collect to the animation and then the
 * payment; cleaning at a neighbour's enters at startRewardAnimationIsCollectNotHelp with false.
 * Throughout, isCollect tells the two apart. The rewards come from a Lua script for upgradable
 * decorations and from the controller for the others. The horn pays by a way of its own and shares
 * only the friendship part.
 */
#include "Engine/Files/UserDefaults.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Panel/FindNode.h"

#include <cstdio>

namespace
{
CollectableDecorationController& decorations()
{
    return *controllers()->getCollectableDecorationManager();
}

NeighborData& shownNeighbor()
{
    return *CNeighborList::sharedNeighborList()->neighbor();
}
}

// What it pays

bool CollectableDecoration::getUpgradableDecoReward(int objectId, bool isCollect, CollectRewardData& reward)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("decoration_upgrades/controller.lua", "Decoration_getReward",
                                      {objectId, isCollect}, answers, 2);
    // The script has to answer with two values, a text that isn't empty and a number. Otherwise
    // the caller's reward stays as it was.
    if (answers.size() != 2 || CLuaHelper::getStringValue(answers[0]).empty())
        return false;
    reward.parse(CLuaHelper::getStringValue(answers[0]).c_str(), CLuaHelper::getIntValue(answers[1]));
    return true;
}

// Only the first of the rewards. The pointer leads into the controller's own list, so it isn't for
// keeping.
CollectRewardData* CollectableDecoration::getDisplayedCollectedReward()
{
    std::vector<CollectRewardData>* const rewards = decorations().getCurrCollectReward(getObjectId());
    return rewards && !rewards->empty() ? &rewards->front() : nullptr;
}

// An empty list and no list are different answers. An upgradable decoration without a reward gives
// an empty list, so the action still goes through and pays nothing; nullopt, when the controller
// has no list, makes getRewardIsCollectedNotHelp stop before it does anything.
std::optional<std::vector<CollectRewardData>> CollectableDecoration::getRewards(bool isCollect)
{
    if (isUpgradable())
    {
        CollectRewardData reward;
        return getUpgradableDecoReward(getObjectId(), isCollect, reward) ? std::vector{reward}
                                                                         : std::vector<CollectRewardData>();
    }
    const std::vector<CollectRewardData>* const rewards =
        isCollect ? decorations().getCurrCollectReward(getObjectId()) : decorations().getCleanReward(getId());
    return rewards ? std::optional(*rewards) : std::nullopt;
}

void CollectableDecoration::getRewardIsCollectedNotHelp(bool isCollect)
{
    // This is a copy, so whatever the controller does to its own list while crediting can't
    // disturb the rewards being paid.
    const auto rewards = getRewards(isCollect);
    if (!rewards)
        return;
    if (isCollect)
    {
        decorations().creditCollected(getObjectId(), *rewards);
        return decorations().collectSelfCollectDecoration(getObjectId(), getOwnerScene());
    }
    for (const CollectRewardData& reward : *rewards)
        CRewardAnimator::addReward(reward, true);
    addFriendship(decorations().getCloseFriendExp());
    decorations().cleanNeighborCollectDecoration(m_areaData, shownNeighbor().getUid().c_str());
}

// The experience is kept in two records, the neighbour list's and the current neighbour's, and
// both have to grow by the same amount. Who has none yet gets none: 0 stays 0, while 30 becomes 40
// with an exp of 10.
void CollectableDecoration::addFriendship(int exp)
{
    PlayerData* const neighbor = GlobalData::instance()->getCurrentNeighbour();
    if (!neighbor || shownNeighbor().getRelationExp() <= 0)
        return;
    shownNeighbor().setRelationExp(shownNeighbor().getRelationExp() + exp, false);
    neighbor->setRelationExp(neighbor->getRelationExp() + exp, true);
    showTextAnimation(("+" + std::to_string(exp) + " neighbours_xp").c_str(), true, false);
}

// The effect comes before the payment because startFlyToBarnGiftAction asks for the rewards by
// itself, and after creditCollected the decoration has nothing more today.
void CollectableDecoration::startRewardAnimationIsCollectNotHelp(bool isCollect)
{
    if (isCollect)
        startFlyToBarnGiftAction(true);
    else
        showCleanEffectPanel(true, "start");
    getRewardIsCollectedNotHelp(isCollect);
}

void CollectableDecoration::startFlyToBarnGiftAction(bool isCollect)
{
    // An empty list counts as rewards here; only nullopt ends in the message.
    if (const auto rewards = getRewards(isCollect))
        CRewardAnimator::startAnimation(this, *rewards, false);
    else
        std::puts("CollectableDecoration no reward");
}

// The owner collects

bool CollectableDecoration::checkIsCanCollect()
{
    return !m_isCollecting && m_decorationState == DecorationStateCanCollectable;
}

void CollectableDecoration::setCollecting(bool collecting)
{
    m_isCollecting = collecting;
}

void CollectableDecoration::collectReward()
{
    // A child that takes the click uses it up, and this decoration keeps its own reward for
    // another one.
    if (handleCleanOrCollectChildCollectable())
        return;
    collect();
    // Comes after collect, so that the combined base is shown with the new state.
    controllers()->getCombineController()->displayCollectableDecorationState(this);
}

void CollectableDecoration::collectRewardWithoutChild()
{
    // On the third farm this does nothing at all.
    if (currentScene() != SceneTypeThirdFarm)
        collect();
}

/// Once, however often it is asked for.
void CollectableDecoration::collect()
{
    if (m_decorationState != DecorationStateCanCollectable)
        return;
    startRewardAnimationIsCollectNotHelp(true);
    // This is what stops a second call at the check above. It is set even if there was no reward
    // to pay.
    m_decorationState = DecorationStateHaveCollectabled;
    removeCollectOrCleanSprite();
}

// The horn

void CollectableDecoration::onHornClicked()
{
    constexpr const char* touchedKey = "horn_be_touched";
    showTextAnimation(Zentik::localized("collectable_decoration_not_ready"), false, false);
    // Decides about the rest: without an award neither the red heart request nor a notification is
    // sent.
    const bool helped = getAward();
    if (helped)
        sendRemoveRedHeartRequest();

    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    // Read before the key is set below, since the last condition needs to know how it was before
    // this click.
    const bool wasTouched = defaults->getBool(touchedKey);
    // The key is set only if the counter was there to explain. Without it, the next click tries
    // again.
    if (!wasTouched && explainCleanCounter())
        defaults->setBool(touchedKey, true);
    removeCollectOrCleanSprite();

    if (helped && decorations().getBsendPush())
        sendNotifyRequest("push_notification");
    // Waits for a click after the one that explained the counter. With both kinds allowed and an
    // award each time, the first click sends the push only, the next one both.
    if (helped && decorations().getBsendfb() && wasTouched)
        sendNotifyRequest("facebook_request");
}

/// Points at the button of the counter that tells what cleaning is about. False without the counter.
bool CollectableDecoration::explainCleanCounter()
{
    constexpr float delay = 0.2f;
    HUDLayer* const hud = hudOnScreen();
    CInfoBarGroup* const counters = hud ? hud->getInfoBarGroup() : nullptr;
    // False keeps the horn's key unset, so the explanation isn't lost when the HUD or the counter
    // is absent.
    if (!counters || !counters->isTypeIncluded(kPropertyCleanDeco))
        return false;
    counters->displayInfo(kPropertyCleanDeco);
    engine::Node* const button = findNode(counters->getInfoBar(kPropertyCleanDeco), {7, 1});
    if (CLightSpotNodeLayer* const spot =
            button ? CLightSpotNodeLayer::create(button, true, false, delay, true) : nullptr)
    {
        spot->setArrowRotation(180);
        hud->addChild(spot);
    }
    // Also true when the button wasn't found or no spot was made: the counter has shown its info
    // by then, which is enough.
    return true;
}

bool CollectableDecoration::getAward()
{
    HUDLayer* const hud = hudOnScreen();
    // Anything but exactly 1 from the HUD means no award, and then nothing is changed.
    if (!hud || hud->canHelpNeighbor() != 1)
        return false;
    const NeighborData& neighbor = shownNeighbor();
    GlobalData::instance()->addGold(neighbor.getAwardCoins());
    GlobalData::instance()->addExperience(neighbor.getAwardXp());
    showTextAnimation(
        ("+" + std::to_string(neighbor.getAwardXp()) + " XP, +" + std::to_string(neighbor.getAwardCoins()) + " Coins")
            .c_str(),
        true, false);
    // The amount differs from that for cleaning: it is the neighbour controller's, not
    // getCloseFriendExp.
    addFriendship(controllers()->getNeighborController()->getFertilizeExpAdd());
    hud->removeFertilizer();
    return true;
}

void CollectableDecoration::sendNotifyRequest(const char* type)
{
    saveFarmAction("collectable_decoration_notification", {{"id", shownNeighbor().getUid()}, {"type", type}});
}

void CollectableDecoration::sendRemoveRedHeartRequest()
{
    saveFarmAction("getRedheartReward", {{"id", shownNeighbor().getUid()}});
}
