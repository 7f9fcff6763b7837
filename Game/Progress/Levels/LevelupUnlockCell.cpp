/*
 * Fills a copy of a template with one item's picture and name, and shows a tip with its shop
 * category when the picture is tapped. init() finds the parts by tag and keeps the item id, from
 * which ccTouchEnded() looks up the record again and lets getTip() word the text. Touches are
 * taken between onEnter() and onExit(). The tip is added to the owner, not to the cell.
 */
#include "Game/Progress/Levels/LevelupUnlockCell.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"
#include "engine-additions/NodeClone.h"

#include <string_view>

using engine::Node;

namespace
{
constexpr int iconHolderTag = 2;
constexpr int starTag = 4;
constexpr int nameTag = 5;

// The match is exact. A type outside the table gives null, and getTip() then leaves the text
// empty.
const char* getCategoryKey(std::string_view type)
{
    constexpr std::pair<std::string_view, const char*> keys[] = {
        {"seeds", "Farming"},          {"trees", "tree_subtab"},       {"gear", "Gear"},
        {"animals", "Animals"},        {"collectable", "Collectable"}, {"buildings", "buildings"},
        {"decorations", "decorations"}};
    for (const auto& [name, key] : keys)
        if (name == type)
            return key;
    return nullptr;
}

/// Where the shop has it, and on which farm when that is another one.
std::string getTip(const StoreData& item)
{
    const char* const category = getCategoryKey(item.getType());
    if (!category)
        return {};
    // Stays empty when the current scene can have the item, so the second filler adds nothing
    // then. For a scene mask of 4 elsewhere, the name is looked up as "farm4_name" and put in
    // brackets.
    std::string farm;
    if (!controllers()->getSceneManager()->isAvailableForCurrentScene(item.getSceneMask()))
    {
        const std::string key = "farm" + std::to_string(item.getSceneMask()) + "_name";
        farm = std::string("(") + Zentik::localized(key.c_str()) + ')';
    }
    return Zentik::getFilledText("level_up_tap_tips", {Zentik::localized(category), farm});
}
}

LevelupUnlockCell* LevelupUnlockCell::create(Node* model, int itemId, const engine::Size& size, Node* owner)
{
    return engine::make<LevelupUnlockCell>(model, itemId, size, owner);
}

bool LevelupUnlockCell::init(Node* model, int itemId, const engine::Size& size, Node* owner)
{
    constexpr int nameSize = 12;
    // A null model is not cloned; it fails the cell just as a failed copy does.
    Node* const look = Node::init() && model ? NodeClone::cloneNodes(model) : nullptr;
    if (!look)
        return false;
    m_itemId = itemId;
    m_owner = owner;
    setContentSize(size);
    look->setAnchorPoint({0.5f, 0.5f});
    look->setPosition(0.5f * size.width, 0.5f * size.height);
    // The copy has to show even when the template itself is hidden.
    look->setVisible(true);
    addChild(look);
    m_star = look->childByTag(starTag);
    if (const StoreData* const item = GlobalData::instance()->getStoreData(itemId))
        addCaption(look->childByTag(nameTag), item->getName(),
                   CFontManager::shareFontManager()->getTabTitleFont(nameSize));
    // Without a holder the cell still counts as made, but it has no picture and ccTouchBegan()
    // refuses its touches.
    m_iconHolder = look->childByTag(iconHolderTag);
    if (!m_iconHolder)
        return true;
    const engine::Size& room = m_iconHolder->getContentSize();
    IconNode* const icon = IconNode::create({0.8f * room.width, 0.8f * room.height});
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(0.5f * room.width, 0.5f * room.height);
    m_iconHolder->addChild(icon);
    return true;
}

Node* LevelupUnlockCell::getStar() const
{
    return m_star;
}

void LevelupUnlockCell::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
}

void LevelupUnlockCell::onExit()
{
    stopTouches(this);
    Node::onExit();
}

bool LevelupUnlockCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    return m_iconHolder && containsTouchLocation(touch, m_iconHolder);
}

void LevelupUnlockCell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    constexpr float seconds = 3;
    const StoreData* const item = GlobalData::instance()->getStoreData(m_itemId);
    // Any movement between press and release counts as a swipe of the pages, so only a still tap
    // opens the tip.
    const bool turnsPage = touch->getLocation() != touch->getStartLocation();
    if (!item || !m_owner || turnsPage)
        return;
    CMaterialTapTipsLayer* const tips =
        CMaterialTapTipsLayer::create(0, getTip(*item).c_str(), item->getName().c_str(), seconds);
    if (!tips)
        return;
    tips->setPosition(m_owner->convertTouchToNodeSpace(touch));
    tips->adjustTapTipsPosition(touch);
    m_owner->addChild(tips, 1);
}
