/*
 * Pays out rewards and shows them flying away from a node. startAnimation picks the picture by the
 * kind of reward: a floating message for kinds that findRewardKind knows, a flying icon for
 * products and items. Payment is separate: addReward credits without a picture, and startAnimation
 * credits only when asked to. The pictures are placed in the farm scene, so it must exist before
 * they are shown.
 */
#include "Game/UI/Animation/CRewardAnimator.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Animation/Trail.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <string>

using engine::Node;
using engine::Sprite;

namespace
{
/// The sound that belongs to it; null for what can't be given.
const char* credit(const CollectRewardData& reward)
{
    const RewardKind* const kind = findRewardKind(reward);
    // A known kind is paid by payReward alone. When that fails, the null result also keeps the
    // sound from playing.
    if (kind)
        return payReward(*kind, reward.amount) ? kind->sound : nullptr;
    // A product needs a positive id; otherwise nothing is stored and no sound is named.
    if (reward.kind == COLLECT_REWARD_DATA_PRODUCT && reward.itemId > 0)
        controllers()->getBarnController()->addProductToStore(reward.itemId, reward.amount);
    else if (reward.kind == COLLECT_REWARD_DATA_ITEM)
        CGiftService::instance()->addGift(reward.itemId, reward.amount, true, "reward_animator_add_gift");
    else
        return nullptr;
    return "collect_barngift.mp3";
}

/// The experience star stands in for an icon that isn't there yet.
Sprite* makeIcon(int itemId)
{
    Sprite* const icon = IconNodeUtil::createItemSprite(itemId);
    return icon ? icon : getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_xp.png");
}

void flyProduct(CollectProductDemo* product, Node* from, Node* over, const StoreData& item, int count, Sprite* icon)
{
    if (!product)
        return;
    product->setName(item.getName());
    product->setCount(count);
    product->setSprite(icon);
    // The origin of the source goes through world space, because the product becomes a child of
    // another node with its own position and scale.
    product->setPosition(over->convertToNodeSpace(from->convertToWorldSpace({})));
    product->setIsForNeighbour(GlobalData::instance()->isNeighbor());
    over->addChild(product, BIGGER_ZORDER);
}

void flyToGiftBox(Node* from, Sprite* icon)
{
    constexpr int giftBox = 3;
    // The icon must hang on the node before its world position is read, or the flight would not
    // start there.
    from->addChild(icon);
    FlyExplosion* const flight = FlyExplosion::create(icon->convertToWorldSpaceAR({}));
    flight->fly(icon, giftBox);
    flight->setupStar();
    // Without a gift box it didn't leave.
    if (icon->getParent() == from)
        icon->removeFromParent();
}

void showItem(Node* node, const CollectRewardData& reward, Node* target)
{
    // Products fly over the target or else the farm. Items fly to the gift box at home, and over
    // the farm on a neighbour's. Only the gift box flight works without store data, since the
    // others need the item's name.
    const StoreData* const item = GlobalData::instance()->getStoreData(reward.itemId);
    Node* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    Sprite* const icon = makeIcon(reward.itemId);
    if (reward.kind == COLLECT_REWARD_DATA_PRODUCT)
    {
        Node* const over = target ? target : farm;
        if (item && over)
            flyProduct(CollectProductDemo::create(1, true), node, over, *item, reward.amount, icon);
    }
    else if (!GlobalData::instance()->isNeighbor())
        flyToGiftBox(node, icon);
    else if (CollectProductDemo* const gift = item && farm ? CollectProductDemo::create() : nullptr)
    {
        gift->setNeighborBarnIconSwitched(true);
        flyProduct(gift, node, farm, *item, reward.amount, icon);
    }
}
}

void CRewardAnimator::addReward(const CollectRewardData& reward, bool sound)
{
    // The reward is credited in any case; the flag decides only about the sound.
    const char* const effect = credit(reward);
    if (effect && sound)
        getApp()->getAudioService()->playEffect(effect);
}

void CRewardAnimator::startAnimation(Node* node, const CollectRewardData& reward, bool credit, Node* target)
{
    // Without a node the reward isn't credited either, whatever the flag says.
    if (!node)
        return;
    if (const RewardKind* const kind = findRewardKind(reward))
        addFloatMessage(node, kind->pictureFlight, reward.amount);
    else if (reward.kind == COLLECT_REWARD_DATA_PRODUCT || reward.kind == COLLECT_REWARD_DATA_ITEM)
        showItem(node, reward, target);
    // The parameter hides the function of the same name here, so the payment goes through
    // addReward.
    if (credit)
        addReward(reward, true);
}

void CRewardAnimator::startAnimation(Node* node, const std::vector<CollectRewardData>& rewards, bool credit,
                                     Node* target)
{
    if (!node)
        return;
    // They leave side by side.
    const float width = getApp()->getGraphicsContext()->adjustedX(wayToNextReward);
    Node* const place = Node::create();
    // Starts one step before the first place, because the loop moves on before it shows a reward.
    // Three rewards start at -2 widths and leave from -1, 0 and 1; four leave from -1.5, -0.5, 0.5
    // and 1.5.
    place->setPositionX(-width * static_cast<float>(rewards.size() + 1) / 2);
    node->addChild(place);
    for (const CollectRewardData& reward : rewards)
    {
        place->setPositionX(place->getPositionX() + width);
        // Each reward is credited by itself, so each one can play its own sound.
        startAnimation(place, reward, credit, target);
    }
    // The node only marked where to start. The flights have read its position and hang on other
    // nodes by now, so it can go.
    place->removeFromParent();
}

void CRewardAnimator::addFloatMessage(Node* node, const char* kind, int amount)
{
    // A known kind may come without a picture name; then no message is shown.
    if (!node || !kind)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    // An amount of 5 gives a comma, "+5", a space and then the kind. The position is turned into
    // the farm's space, because the message is shown there and not on the node.
    QMAnimation::flyRewards(",+" + std::to_string(amount) + " " + kind,
                            farm->convertToNodeSpace(node->convertToWorldSpace({})), farm);
}

void CRewardAnimator::downloadResources(const std::vector<CollectRewardData>& rewards)
{
    // Other kinds are skipped, because they are shown by a picture name and not by an item's icon.
    for (const CollectRewardData& reward : rewards)
        if (reward.kind == COLLECT_REWARD_DATA_PRODUCT || reward.kind == COLLECT_REWARD_DATA_ITEM)
            getApp()->getResourceManager()->loadResourceForItemIcon(reward.itemId);
}

// Scripts get the overload for a single reward. It has to be picked by its parameter types, since
// the name alone would be ambiguous.
static const auto binding =
    engine::ScriptClass<CRewardAnimator>("Game", "CRewardAnimator")
        .function("addReward", &CRewardAnimator::addReward)
        .function("addFloatMessage", &CRewardAnimator::addFloatMessage)
        .function("startAnimation",
                  engine::overload<Node*, const CollectRewardData&, bool, Node*>(&CRewardAnimator::startAnimation),
                  nullptr);
