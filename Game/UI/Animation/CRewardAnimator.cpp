#include "Game/UI/Animation/CRewardAnimator.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <string>

using engine::Node;
using engine::Sprite;

namespace
{
constexpr int aboveEverything = 1000000000;

void addPower(int amount)
{
    if (KitchenData* const kitchen = GlobalData::instance()->getKitchenData())
        kitchen->addPower(amount);
    else
        engine::reportAssertion("CRewardAnimator", "addReward", 245);
}

/// The sound that belongs to it; null for what can't be given.
const char* credit(const CollectRewardData& reward)
{
    constexpr int greenToken = 1001;
    GlobalData* const player = GlobalData::instance();
    const int amount = reward.amount;
    switch (reward.kind)
    {
    case COLLECT_REWARD_DATA_COINS:
        player->addGold(amount);
        return "collect_coins.mp3";
    case COLLECT_REWARD_DATA_RC:
        player->addMoney(amount);
        return "collect_coins.mp3";
    case COLLECT_REWARD_DATA_NOR_FERTILIZER:
    case COLLECT_REWARD_DATA_SUP_FERTILIZER:
        player->addFertilizer(reward.kind == COLLECT_REWARD_DATA_NOR_FERTILIZER, amount);
        return "collecting.mp3";
    case COLLECT_REWARD_DATA_NOR_KETT:
    case COLLECT_REWARD_DATA_SUP_KETT:
        player->addKettle(reward.kind == COLLECT_REWARD_DATA_NOR_KETT, amount);
        return "collecting.mp3";
    case COLLECT_REWARD_DATA_GREEN_TOKEN:
    case COLLECT_REWARD_DATA_YELLOW_TOKEN:
    case COLLECT_REWARD_DATA_BLUE_TOKEN:
        player->changeTokenData(greenToken + reward.kind - COLLECT_REWARD_DATA_GREEN_TOKEN, amount);
        return "collecting.mp3";
    case COLLECT_REWARD_DATA_OP:
        player->addOP(amount);
        return "collect_OP.mp3";
    case COLLECT_REWARD_DATA_POWER:
        addPower(amount);
        return "collect_power.mp3";
    case COLLECT_REWARD_DATA_GAS:
        player->addGas(amount);
        return "collect_OP.mp3";
    case COLLECT_REWARD_DATA_NOR_SAW:
    case COLLECT_REWARD_DATA_SUP_SAW:
        player->addSaw(reward.kind == COLLECT_REWARD_DATA_NOR_SAW, amount);
        return "collecting.mp3";
    case COLLECT_REWARD_DATA_EXPERIENCE:
        player->addExperience(amount);
        return "add_xp.mp3";
    case COLLECT_REWARD_DATA_DEVELOP_POINTS:
        player->addDevPoint(amount);
        return "collecting.mp3";
    case COLLECT_REWARD_DATA_PRODUCT:
        if (reward.itemId > 0)
            controllers()->getBarnController()->addProductToStore(reward.itemId, amount);
        return "collect_barngift.mp3";
    case COLLECT_REWARD_DATA_ITEM:
        CGiftService::instance()->addGift(reward.itemId, amount, true, "reward_animator_add_gift");
        return "collect_barngift.mp3";
    default:
        return nullptr;
    }
}

const char* findIcon(int itemId)
{
    return getApp()->getResourceManager()->loadResourceForItemIcon(itemId, false, "item", 3);
}

/// The experience star stands in for an icon that isn't there yet.
Sprite* makeIcon(int itemId)
{
    constexpr float smallest = 10;
    const char* const path = findIcon(itemId);
    Sprite* const icon = path && QMUtils::fileExistsAtPath(path) ? Sprite::create(path) : nullptr;
    const engine::Size size = icon ? icon->getContentSize() : engine::Size();
    if (size.width >= smallest || size.height >= smallest)
        return icon;
    return getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_xp.png");
}

void flyProduct(CollectProductDemo* product, Node* from, Node* over, const StoreData& item, int count, Sprite* icon)
{
    if (!product)
        return;
    product->setName(item.getName());
    product->setCount(count);
    product->setSprite(icon);
    product->setPosition(over->convertToNodeSpace(from->convertToWorldSpace({})));
    product->setIsForNeighbour(GlobalData::instance()->isNeighbor());
    over->addChild(product, aboveEverything);
}

void flyToGiftBox(Node* from, Sprite* icon)
{
    constexpr int giftBox = 3;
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
    const char* const effect = credit(reward);
    if (effect && sound)
        getApp()->getAudioService()->playEffect(effect);
}

void CRewardAnimator::startAnimation(Node* node, const CollectRewardData& reward, bool credit, Node* target)
{
    // By kind, as the reward texts name them.
    constexpr const char* words[] = {
        "Coins",      "RC", "nor_fertilizer", "sup_fertilizer", "nor_kett", "sup_kett", "green_token", "yellow_token",
        "blue_token", "OP", "power",          "Gasoline",       "nor_saw",  "sup_saw",  "XP",          "DP"};
    if (!node)
        return;
    if (reward.kind >= 0 && reward.kind < static_cast<int>(std::size(words)))
        addFloatMessage(node, words[reward.kind], reward.amount);
    else if (reward.kind == COLLECT_REWARD_DATA_PRODUCT || reward.kind == COLLECT_REWARD_DATA_ITEM)
        showItem(node, reward, target);
    if (credit)
        addReward(reward, true);
}

void CRewardAnimator::startAnimation(Node* node, const std::vector<CollectRewardData>& rewards, bool credit,
                                     Node* target)
{
    for (const CollectRewardData& reward : rewards)
        startAnimation(node, reward, credit, target);
}

void CRewardAnimator::addFloatMessage(Node* node, const char* kind, int amount)
{
    if (!node || !kind)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    QMAnimation::showAnimatedLabel(",+" + std::to_string(amount) + " " + kind,
                                   farm->convertToNodeSpace(node->convertToWorldSpace({})), {255, 255, 255}, farm, true,
                                   false, 0);
}

void CRewardAnimator::downloadResources(const std::vector<CollectRewardData>& rewards)
{
    for (const CollectRewardData& reward : rewards)
        if (reward.kind == COLLECT_REWARD_DATA_PRODUCT || reward.kind == COLLECT_REWARD_DATA_ITEM)
            findIcon(reward.itemId);
}

static const auto binding =
    engine::ScriptClass<CRewardAnimator>("Game", "CRewardAnimator")
        .function("addReward", &CRewardAnimator::addReward)
        .function("addFloatMessage", &CRewardAnimator::addFloatMessage)
        .function("startAnimation",
                  engine::overload<Node*, const CollectRewardData&, bool, Node*>(&CRewardAnimator::startAnimation),
                  nullptr);
