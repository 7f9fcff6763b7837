/*
 * Shows the state of a stored collectable decoration in a bubble over the warehouse, and handles
 * its cleaning and collecting. collectableDecorationOid names the decoration that the bubble
 * stands for, with 0 for none. On a neighbour's farm a tap cleans it: limits are checked, counts
 * and rewards are booked, and the effect plays; when that ends, the id is cleared and the next
 * decoration is looked for. On the player's own farm the bubble shows who cleaned it or what it
 * gives. Collecting credits the rewards, then clears the id and the bubble.
 */
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CleanDecorationPlayerData.h"
#include "Game/Objects/CollectingDecorations/CleanEffect.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationConfig.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationData.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Animation/CollectRewardData.h"
#include "Library/Util/NearestInt.h"

#include <string_view>
#include <utility>

using engine::Sprite;

namespace
{
CollectableDecorationController* getDecorations()
{
    return controllers()->getCollectableDecorationManager();
}

// A player without a picture gets the default head, one with a .gif a fixed image, and others a
// node that AvatarUtil fills. The result can be null when a sprite can't be made, which
// addCleanPlayerImage checks.
engine::Node* makeHead(PlayerData* player)
{
    constexpr float side = 40;
    const std::string picture = player->getPic() ? player->getPic() : "";
    if (picture.empty())
        return Sprite::createWithFrameName("bubble_head.png");
    if (picture.find(".gif") != picture.npos)
        return Sprite::create("facebook_mugshot.jpg");
    const float size = getApp()->getGraphicsContext()->adjustedScale(side);
    engine::Node* const head = engine::Node::create();
    head->setContentSize({size, size});
    AvatarUtil::initNeighborAvatar(head, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player, false);
    return head;
}
}

// The bubble

void BuildingUI::checkForCollectableDecoration(float)
{
    // An unfinished warehouse counts as having no decoration. When none is found, the id and
    // bubble stay as they are.
    const int objectId = isCompleted ? getDecorations()->getObjectIdOfStoredCollectableDecoration() : 0;
    if (objectId == 0)
        return;
    collectableDecorationOid = objectId;
    displayCollectableDecoationState();
}

void BuildingUI::forgetCollectableDecoration(int objectId)
{
    constexpr float soon = 0.2f;
    // A decoration without the bubble may leave without a change to what is shown.
    if (objectId != collectableDecorationOid)
        return;
    collectableDecorationOid = 0;
    removeCollectableDecorationState();
    // The id is cleared first, so that the later check starts clean and can take up another stored
    // decoration.
    scheduleOnce({this, &BuildingUI::checkForCollectableDecoration}, soon);
}

void BuildingUI::displayCollectableDecoationState()
{
    CollectableDecorationController* const decorations = getDecorations();
    const GlobalData* const data = GlobalData::instance();
    if (data->isNeighbor())
    {
        // A visitor sees the plain brush while cleaning is still possible. The old bubble goes
        // first, so no head or reward from it remains.
        if (!decorations->canCleanCollectableDecoInNeighbor())
            return;
        removeCollectableDecorationState();
        return getBubble()->showBubble();
    }
    const CollectableDecorationData* const decoration = decorations->getMapDecorationData(collectableDecorationOid);
    if (!data->isMyFarm() || !decoration)
        return;
    // The player who cleaned comes before the reward: the reward bubble is tried when there is no
    // cleaner or no player can be found for one.
    if (const CleanDecorationPlayerData* const cleaner =
            decorations->getCleanDecorationPlayerData(decoration->getCleanPlayerSnsid()))
    {
        // A short entry holds too little to build a player from, so the player is looked up by
        // uid.
        PlayerData* const player =
            cleaner->isLessData() ? data->getUserDataByUid(cleaner->uid.c_str()) : cleaner->createPlayerData();
        if (player)
            return addCleanPlayerImage(player);
    }
    CollectableDecorationConfig* const config =
        decorations->getDecorationRewards(data->getObjectItemIdByOid(collectableDecorationOid));
    // The bubble has room for one picture, so the first reward stands for all of them.
    if (config && !config->getCollectDecorationRewards().empty())
        addCollectRewardBubble(&config->getCollectDecorationRewards().front());
}

BubbleAboveArea* BuildingUI::getBubble()
{
    if (!collectableDecorationBubble)
    {
        // Made when first needed and tied to the picture of that moment, which is why showPicture
        // removes it after a change of picture.
        collectableDecorationBubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
        collectableDecorationBubble->init("bubble_brush.png", m_baseSprite,
                                          {this, &BuildingUI::cleanCollectableDecoration}, "bubble_collect.png");
    }
    return collectableDecorationBubble;
}

void BuildingUI::removeCollectableDecorationState()
{
    if (collectableDecorationBubble)
        collectableDecorationBubble->removeBubble(m_baseSprite);
    // Dropping the reference makes the next getBubble build one on the current m_baseSprite.
    collectableDecorationBubble = nullptr;
}

void BuildingUI::addCleanPlayerImage(PlayerData* player)
{
    engine::Node* const head = player ? makeHead(player) : nullptr;
    if (!head)
        return;
    BubbleAboveArea* const bubble = getBubble();
    // The item picture is emptied before the head takes its place.
    bubble->setBubbleItem("");
    bubble->showBubble();
    head->setAnchorPoint({0.5f, 0.5f});
    bubble->setItemIcon(head);
    // A flipped building has a mirrored picture, so the head is mirrored once more to face the
    // right way.
    if (m_areaData->getFlipped() != 0)
        head->setScaleX(-head->getScaleX());
}

void BuildingUI::addCollectRewardBubble(CollectRewardData* reward)
{
    // Products and items are shown by their id, currencies by the picture of their kind. A reward
    // that is neither gets no bubble.
    const bool isItem = reward->kind == COLLECT_REWARD_DATA_PRODUCT || reward->kind == COLLECT_REWARD_DATA_ITEM;
    const RewardKind* const currency = findRewardKind(*reward);
    if (!isItem && !currency)
        return;
    if (isItem)
        getBubble()->setBubbleItem(reward->itemId == 0 ? "" : std::to_string(reward->itemId));
    else
        getBubble()->setBubbleItem(currency->picture);
    getBubble()->showBubble();
}

// A visitor cleans it

void BuildingUI::cleanCollectableDecoration(engine::Object*)
{
    // The effect's end clears the id, so a tap after that finds nothing to clean.
    if (collectableDecorationOid == 0)
        return;
    // On the player's own farm a tap opens the panel about helpers, as cleaning is for visitors.
    if (GlobalData::instance()->isMyFarm())
    {
        CLuaHelper::executeGlobalFunction("common/ui/BuddyFertilizeInfoLayer.lua", "showBuddyCleanDecoInfoLayer");
        return;
    }
    PlayerData* const neighbour = GlobalData::instance()->getCurrentNeighbour();
    CollectableDecorationData* const decoration = getDecorations()->getMapDecorationData(collectableDecorationOid);
    if (GlobalData::instance()->isNeighbor() && neighbour && decoration)
        cleanForNeighbour(*decoration, *neighbour);
}

void BuildingUI::cleanForNeighbour(CollectableDecorationData& decoration, PlayerData& neighbour)
{
    CollectableDecorationController* const decorations = getDecorations();
    CQMEventCenter* const events = getApp()->getEventCenter();
    const std::string uid = GlobalData::instance()->getPlayerData()->getUid();
    // Read before the cleaning is recorded, which is why the signal below sends count + 1. With a
    // max of 3, a count of 2 goes on and is reported as 3, while a count of 3 stops with a hint.
    const int count = decorations->getCleanCountBySNSID(uid.c_str());
    const int max = neighbour.getBuddyCleanDecoMaxCount();
    if (count >= max)
        return showTextAnimation(Zentik::localized("collect_deco_tip_helped1"), false, false);
    // A decoration in another state is passed over without a hint, unlike the two limits.
    if (decoration.getDecorationState() != DecorationStateCanClean)
        return;
    if (decorations->getCleanedTimes() >= decorations->getLimitTimes())
        return showTextAnimation(Zentik::localized("collectable_decoration_out_limit"), false, false);

    // Nothing is booked until all the checks have passed, so a refused cleaning uses up no
    // attempt.
    decorations->setCleanedTimes(decorations->getCleanedTimes() + 1);
    events->sigCleanTimeChanged(decorations->getCleanedTimes());
    decorations->setHaveCleanNeighbor(collectableDecorationOid);
    events->sigBuddyCleanDecoCountChanged(count + 1, max);

    const int itemId = GlobalData::instance()->getObjectItemIdByOid(collectableDecorationOid);
    CollectRewardData upgraded;
    // The reward of an upgradable decoration takes the place of the item's list; the two are not
    // added together.
    if (CollectableDecoration::getUpgradableDecoReward(collectableDecorationOid, false, upgraded))
        CRewardAnimator::addReward(upgraded, true);
    else if (const std::vector<CollectRewardData>* const rewards = decorations->getCleanReward(itemId))
        for (const CollectRewardData& reward : *rewards)
            CRewardAnimator::addReward(reward, true);

    PlayerData* const listed = CNeighborList::sharedNeighborList()->getNeighborByUid(neighbour.getUid().c_str());
    // Only a listed neighbour whose relation points are above 0 gains more.
    if (listed && listed->getRelationExp() > 0)
    {
        const int gained = decorations->getCloseFriendExp();
        // The sum is made in 64 bits, so it can't overflow before nearestInt brings it back to an
        // int. 40 points and a gain of 5 give 45.
        const int total = nearestInt(int64_t{listed->getRelationExp()} + gained);
        neighbour.setRelationExp(total, true);
        // The list may hold this very object or another one for the same player. Both end with the
        // same total, and one object isn't set twice.
        if (listed != &neighbour)
            listed->setRelationExp(total, true);
        showTextAnimation(("+" + std::to_string(gained) + " neighbours_xp").c_str(), true, false);
    }
    // The id is still needed here and until the effect ends, so it isn't cleared together with the
    // bubble.
    decorations->cleanNeighborCollectDecoration(collectableDecorationOid, neighbour.getUid().c_str());
    removeCollectableDecorationState();
    showCleanEffectPanel();
}

void BuildingUI::showCleanEffectPanel()
{
    // The effect is made once and shown again for later cleanings. The weak reference turns null
    // when the node is gone, and then a new one is made on the current picture.
    if (!cleanEffectNode)
        cleanEffectNode = addCleanEffect(m_baseSprite, this, cleanEffectAnimationManager);
    if (!cleanEffectNode)
        return;
    cleanEffectNode->setVisible(true);
    cleanEffectAnimationManager->runAnimationsForSequenceNamed("start");
}

void BuildingUI::completedAnimationSequenceNamed(const char* name)
{
    // The building is also the delegate of its own layout, so the ends of "idle" or "upgrade"
    // arrive here too and must be passed over.
    if (!cleanEffectNode || std::string_view(name) != "start")
        return;
    cleanEffectNode->setVisible(false);
    CollectableDecorationController* const decorations = getDecorations();
    // Taking the id and clearing it in one step keeps a second end of the animation from starting
    // the same rewards again.
    if (const int objectId = std::exchange(collectableDecorationOid, 0))
        if (const std::vector<CollectRewardData>* const rewards =
                decorations->getCleanReward(GlobalData::instance()->getObjectItemIdByOid(objectId)))
            CRewardAnimator::startAnimation(this, *rewards, false);
    // While more can be cleaned, the next stored decoration gets its bubble. Otherwise the marks
    // on the map's decorations go as well.
    if (decorations->canCleanCollectableDecoInNeighbor())
        checkForCollectableDecoration();
    else
        decorations->removeAllDecorationLogoSpriteOnMap();
}

// The player collects it

void BuildingUI::collectCollectableDecoration(int objectId)
{
    const AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    CollectableDecorationData* const decoration = getDecorations()->getMapDecorationData(objectId);
    if (!record || !decoration || !decoration->getCanCollected())
        return;
    if (record->isUpgradable())
    {
        // Cleared before the reward is given, so a repeated call stops at the check above.
        decoration->setCanCollected(false);
        CollectRewardData reward;
        if (CollectableDecoration::getUpgradableDecoReward(objectId, false, reward))
            giveCollected(objectId, {reward});
    }
    else if (const std::vector<CollectRewardData>* const rewards = getDecorations()->getCurrCollectReward(objectId))
        giveCollected(objectId, *rewards);
    else
        return;
    // Also reached when an upgradable decoration had no reward to give; its bubble goes all the
    // same.
    collectableDecorationOid = 0;
    removeCollectableDecorationState();
}

void BuildingUI::giveCollected(int objectId, const std::vector<CollectRewardData>& rewards)
{
    // The controller books the rewards and the collecting before the building starts the
    // animation, and both are given the same list.
    getDecorations()->creditCollected(objectId, rewards);
    getDecorations()->collectSelfCollectDecoration(objectId, getOwnerScene());
    CRewardAnimator::startAnimation(this, rewards, false);
}
