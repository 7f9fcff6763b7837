/*
 * Supports a shop purchase from its payment key to the placing of the item on the map. buyAt pays
 * through the shop controller, grants experience and returns the text to show; startPlacing turns
 * the item's type into a map state and brings the map into it, with a separate path for seeds. The
 * selected item is set on the map directly, while state changes go out as signals, so the order of
 * these calls matters. The remaining functions translate payment types and token ids and build the
 * sprites and labels of a cell.
 */
#include "Game/Goods/Shop/ShopHelpers.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <iterator>

namespace
{
// The place in this array is the PAYTYPE value, and both lookups below rely on it. Keep the order
// equal to the enum, with at least PayTypeNone entries.
constexpr const char* productIds[] = {"alipay_product_id", "ios_cn_product_id", "xiaomi_product_id", "cn_mm_product_id",
                                      "qihoo_unicom_product_id"};

/// In which state the player puts the item on the map. GameMapState_normal for what isn't put there.
int getPlacingState(const StoreData& item)
{
    constexpr std::pair<const char*, int> states[] = {{"decorations", 6},     {"collectable", 6}, {"water", 14},
                                                      {"special_events", 14}, {"trees", 16},      {"woodtrees", 16},
                                                      {"friend_tree", 8},     {"gear", 12},       {"animals", 12},
                                                      {"automation", 12},     {"buildings", 20},  {"special", 26}};
    constexpr int besideItsHouse = 23;
    constexpr int sprinkler = 24;
    const std::string type = item.getType();
    const auto found = std::ranges::find_if(states, [&type](const auto& entry) { return type == entry.first; });
    // Types in the table win; whether an item is a sprinkler is asked only for types that aren't
    // there.
    if (found == std::end(states))
        return item.isSprinkler() ? sprinkler : GameMapState_normal;
    // Only types with state 12 look at the add-on: "animals" with an add-on of 1 gives 23 and with
    // 0 gives 12, while "trees" stays at 16 either way.
    const bool isProducer = found->second == 12;
    return isProducer && item.getAddOn() > 0 ? besideItsHouse : found->second;
}

void startPlanting(GameMap& map)
{
    // The map enters the seed state directly, and its slide action is read after that. The signal
    // goes out only if the action is planting. The hint is shown in both cases, except during a
    // guide.
    map.setState(GameMapState_seed);
    const bool canPlant = map.getSlideAction() == Slide_Plant;
    if (canPlant)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_seed);
    if (!CGuideService::sharedInstance()->isInGuideMode())
        showHudTip(Zentik::localized(canPlant ? "popup_plant" : "no_free_plot_to_plant"));
}
}

// Purchase channels

std::string getPaymentIdByType(int type)
{
    return type >= 0 && type < PayTypeNone ? productIds[type] : "";
}

PAYTYPE getPayTypebyId(const std::string& key)
{
    // An unknown key gives the length of the array, 5, as the search then stops at its end.
    return static_cast<PAYTYPE>(std::ranges::find(productIds, key) - std::begin(productIds));
}

std::string getTokenIconFile(int id)
{
    // The reward table is asked first, so the icons below serve only ids that it doesn't know.
    if (const RewardKind* const kind = findToken(id))
        return kind->picture;
    constexpr std::pair<int, const char*> icons[] = {{-1, "icon_rc0.png"}, {-2, "icon_coins.png"}, {-5, "icon_tc.png"}};
    for (const auto& [token, icon] : icons)
        if (token == id)
            return icon;
    return "";
}

// Parts of a cell

void initIcon(engine::Node* parent, engine::Sprite*& sprite, const std::string& frame, const engine::Point& position,
              int z)
{
    sprite = makeSprite(frame.c_str());
    sprite->setPosition(position);
    // A z of -1 means that none was given, so the sprite is added with the default order.
    if (z == -1)
        parent->addChild(sprite);
    else
        parent->addChild(sprite, z);
}

void initLabel(engine::Node* parent, engine::Label*& label, const CFontManager::fontConfig& font,
               const engine::Point& position, const std::string& text, int tag)
{
    label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(position);
    // A tag of -1 means none. A tagged label is added at order 1, above siblings at 0, and
    // hideSubNodeIfExist can find it later by that tag.
    if (tag == -1)
        parent->addChild(label);
    else
        parent->addChild(label, 1, tag);
}

void hideSubNodeIfExist(engine::Node* parent, int tag)
{
    if (engine::Node* const child = parent->childByTag(tag))
        child->setVisible(false);
}

// Paying and placing

std::string buyAt(const StoreData& item, const PayMethod& price)
{
    // Nothing is granted unless the payment goes through.
    if (!controllers()->getShopController()->payForItem(item.getId(), price))
        return "";
    std::string text;
    if (const int experience = item.getExp(); experience > 0)
    {
        GlobalData::instance()->addExperience(experience);
        text = "+" + std::to_string(experience) + " XP,";
    }
    // An item with 5 experience gives "+5 XP," followed by the price text and two spaces. At a
    // price of 0 coins the text is empty, though the experience has been added by then.
    return price == PayMethod(kPropertyCoins, 0) ? "" : text + getSpentText(price) + "  ";
}

void startPlacing(GameMap& map, const StoreData& item)
{
    const int state = getPlacingState(item);
    // Must be read before exitFishing, which ends the state that it asks about; the camera step
    // below needs the earlier answer.
    const bool isAtSea = hud::isFishing();
    if (item.getType() == "seeds" || state != GameMapState_normal)
        GameUtil::exitFishing(); // who lacks tickets at sea comes to the shop, too
    // Seeds are tested before the state because their type isn't in the placing table. An item
    // that is neither a seed nor placeable passes through without any effect.
    if (item.getType() == "seeds")
    {
        map.setSelectedItemId(item.getId());
        startPlanting(map);
    }
    else if (state != GameMapState_normal)
    {
        // The camera goes to the object, not back to where it was before the sea.
        if (LayerPanZoom* const camera = isAtSea ? GameScene::sharedInstance()->getPanZoomLayer() : nullptr)
            camera->stopAllActions();
        // Another item may hover in the same state.
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        // The item is selected between the two signals: after the previous state has been left,
        // and before the new one is announced, so that listeners find the new item. A "buildings"
        // item thus goes through the normal state and then to 20.
        map.setSelectedItemId(item.getId());
        getApp()->getEventCenter()->sigMapStateChanged(state);
    }
}
