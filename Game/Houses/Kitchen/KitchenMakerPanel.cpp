/*
 * Shows one recipe: two materials with their counts and buttons, the product with its stock, and
 * the make button. The cooking layer must be known before setView(), because the buttons are bound
 * to it there. Once a cookbook is set too, lazyLoadInfo() adds icons, labels and captions and then
 * runs updateState(), which can be repeated whenever stock changes. Until that first load,
 * updateState() and arriving pictures have no effect. Nodes are held by weak pointers while the
 * scene tree owns them, so a part that is absent is skipped.
 */
#include "Game/Houses/Kitchen/KitchenMakerPanel.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookingLayer.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
/// Children of the view.
enum ViewPart : int
{
    // These tags must match the ones on the nodes handed to setView(), which finds its parts by
    // tag alone.
    ViewProduct = 14,
    ViewBackground = 24,
    ViewMenu = 31
};

constexpr int iconTag = 17;
constexpr engine::Color3B red = {255, 0, 0};

/// The tags of each material's nodes and buttons.
constexpr struct
{
    // Row i belongs to m_slots[i]. The first three tags are looked up among the children of the
    // view, the four button tags among those of the menu.
    int node, countArea, needArea;
    int buy, ask, craft, giftBox;
} materialTags[] = {
    {10, 11, 25, ButtonBuyMaterial1, ButtonAskForMaterial1, ButtonCraftMaterial1, ButtonGiftBoxForMaterial1},
    {12, 13, 26, ButtonBuyMaterial2, ButtonAskForMaterial2, ButtonCraftMaterial2, ButtonGiftBoxForMaterial2}};

CFontManager::fontConfig buttonFont()
{
    return CFontManager::shareFontManager()->getButtonFont(13);
}

CFontManager::fontConfig numberFont()
{
    return CFontManager::shareFontManager()->getSubStatNumberFont();
}

void show(const engine::Weak<MenuItemSprite>& item, bool shown)
{
    if (item)
        item->setVisible(shown);
}

void writeOn(const engine::Weak<MenuItemSprite>& button, const char* text)
{
    const CFontManager::fontConfig font = buttonFont();
    menuItemAddFontAndSelected(text, font.fontFile, font.size, button.get(), true, false);
}
}

// The layer is set before the panel is handed out, so that a following setView() can bind its
// buttons.
KitchenMakerPanel* KitchenMakerPanel::create(KitchenCookingLayer* cookingLayer)
{
    auto* const panel = engine::make<KitchenMakerPanel>();
    panel->setCookingLayer(cookingLayer);
    return panel;
}

// Buttons bound by an earlier setView() keep the layer they were given then, so a new layer has to
// be set before the view.
void KitchenMakerPanel::setCookingLayer(KitchenCookingLayer* cookingLayer)
{
    m_cookingLayer = cookingLayer;
}

int KitchenMakerPanel::getCookbookId() const
{
    return m_cookbook ? m_cookbook->getId() : -1;
}

void KitchenMakerPanel::onEnter()
{
    Node::onEnter();
    // The connection lasts only while the panel is on stage. A picture that arrives at another
    // time does not reach internetImageReady().
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &KitchenMakerPanel::internetImageReady);
}

void KitchenMakerPanel::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Node::onExit();
}

// The nodes

void KitchenMakerPanel::setView(Node* view)
{
    // A null view leaves the present one in place.
    if (!view)
        return;
    if (m_view)
        m_view->removeFromParent();
    m_view = view;
    view->setPosition(0, 0);
    // The child list keeps the view alive, since m_view is only weak. Icons and number labels hang
    // below the view, so a replaced view has none until lazyLoadInfo() runs again.
    addChild(view);

    m_background = view->childByTag(ViewBackground);
    m_menu = dynamic_cast<engine::Menu*>(view->childByTag(ViewMenu));
    // On this way out the view stays attached, but lazyLoadInfo() refuses to fill it as long as
    // either part is null.
    if (!m_background || !m_menu)
        return engine::reportAssertion("KitchenMakerPanel", __func__, __LINE__, "background or menu is missing");
    m_productNode = view->childByTag(ViewProduct);
    for (size_t i = 0; i < m_slots.size(); ++i)
    {
        const auto& tags = materialTags[i];
        // Gives null when the tag is absent or belongs to another type, and the slot then does
        // without that button. All buttons share one callback in the cooking layer; the panel
        // handles no click itself.
        const auto button = [this](int tag)
        {
            auto* const item = dynamic_cast<MenuItemSprite*>(m_menu->childByTag(tag));
            if (item)
                item->setTarget({m_cookingLayer.get(), &KitchenCookingLayer::menuCallback});
            return item;
        };
        // The values follow the order of the fields in Slot. The four buttons have the same type,
        // so a swapped pair would still compile. The last three, count, need and icon, stay empty
        // until fillSlot().
        m_slots[i] = {view->childByTag(tags.node),
                      view->childByTag(tags.countArea),
                      view->childByTag(tags.needArea),
                      button(tags.buy),
                      button(tags.ask),
                      button(tags.craft),
                      button(tags.giftBox),
                      {},
                      {},
                      {}};
    }
}

// Needs both setView() and setCookbook() first, otherwise it returns and hasLoaded() stays as it
// was. It does not look at m_hasLoaded itself: each run on the same view adds new number labels,
// so check hasLoaded() before calling.
void KitchenMakerPanel::lazyLoadInfo()
{
    if (!m_view || !m_background || !m_menu || !m_cookbook)
        return;
    for (size_t i = 0; i < m_slots.size(); ++i)
        if (const CookMaterial* const material = m_cookbook->getMaterialByIndex(static_cast<int>(i)))
            fillSlot(m_slots[i], *material);
    if (m_productNode)
    {
        trySetItemIcon(m_productNode.get(), m_productIcon, m_cookbook->getProduct());
        const Size& size = m_productNode->getContentSize();
        const CFontManager::fontConfig font = numberFont();
        // The caption is centred just under the holder's bottom edge: a holder 100 high puts it at
        // y = -2. Its text comes from updateState().
        m_productCount = addCaption(m_productNode.get(), "", {font.fontFile, font.size, {255, 255, 255}},
                                    Point(0.5f * size.width, -0.02f * size.height), size.width);
    }
    addMakeButton();
    // Must be set before updateState(), which returns at once while it is false.
    m_hasLoaded = true;
    updateState();
}

// Prepares the parts that stay the same; the numbers are empty until updateSlot() writes them.
// Without a node the whole slot is left alone, captions included.
void KitchenMakerPanel::fillSlot(Slot& slot, const CookMaterial& material)
{
    if (!slot.node)
        return;
    trySetItemIcon(slot.node.get(), slot.icon, material.itemId);
    // A missing area gives a null label, which updateSlot() and layoutMaterialNums() test for.
    const auto addNumber = [](const engine::Weak<Node>& area) -> Label*
    {
        if (!area)
            return nullptr;
        const CFontManager::fontConfig font = numberFont();
        Label* const label = Label::create("", font.fontFile, static_cast<float>(font.size));
        label->setColor(font.color);
        label->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
        area->addChild(label);
        return label;
    };
    slot.count = addNumber(slot.countArea);
    slot.need = addNumber(slot.needArea);

    // The buy button gets no caption here, because its price is written in updateSlot() on each
    // update.
    writeOn(slot.ask, "kitchen_ask_for");
    writeOn(slot.craft, "kitchen_craft");
    writeOn(slot.giftBox, "");
}

// Puts the real button where the view has a placeholder, under the same tag, so that a lookup of
// ButtonMake goes on working. Without a placeholder there is no make button.
void KitchenMakerPanel::addMakeButton()
{
    Node* const place = m_menu->childByTag(ButtonMake);
    if (!place)
        return;
    const CFontManager::fontConfig font = buttonFont();
    // A node can have only one parent, so each of the two images needs a sprite of its own.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green1.png"); };
    auto* const make = MenuItemLabelImage::create(getApp()->getLocalizationManager()->getString("kitchen_make"),
                                                  font.fontFile, static_cast<float>(font.size), picture(), picture(),
                                                  {m_cookingLayer.get(), &KitchenCookingLayer::menuCallback});
    // The position is read before the placeholder is removed, as removal can destroy it.
    make->setPosition(place->getPosition());
    place->removeFromParent();
    m_menu->addChild(make, 0, ButtonMake);
}

// The counts and what they allow

void KitchenMakerPanel::updateState()
{
    // Both materials are required: with only one of them nothing is updated, not even the product
    // count.
    const CookMaterial* const first = m_cookbook ? m_cookbook->getMaterialByIndex(0) : nullptr;
    const CookMaterial* const second = m_cookbook ? m_cookbook->getMaterialByIndex(1) : nullptr;
    if (!first || !second || !m_hasLoaded)
        return;
    int firstCount = kitchen::controller().getMaterialNum(first->itemId);
    int secondCount = kitchen::controller().getMaterialNum(second->itemId);
    // Both slots may ask for the same item, and the stock must not be counted twice. With needs of
    // 2 and 3 and a stock of 4, the slots show 2 and 2, so only the second is short. With a stock
    // of 5 or more both are covered, and each shows the full number.
    if (first->itemId == second->itemId && firstCount < first->quantity + second->quantity)
    {
        // The first takes its share, the second what is left.
        secondCount = std::max(0, firstCount - first->quantity);
        // This comes after secondCount is worked out, which needs the uncut stock. In the example
        // above the other order would leave 2 - 2 = 0 for the second slot.
        firstCount = std::min(firstCount, first->quantity);
    }
    updateSlot(m_slots[0], *first, firstCount);
    updateSlot(m_slots[1], *second, secondCount);

    if (m_productCount)
    {
        const int count = kitchen::controller().getMaterialNum(m_cookbook->getProduct());
        m_productCount->setString(
            getApp()->getLocalizationManager()->getStringWithInt("kitchen_product_number_in_barn", count));
        setLetterColor(*m_productCount, count < 1 ? red : numberFont().color);
    }
    // Comes last, because the widths of the labels depend on the strings just written.
    layoutMaterialNums();
}

// The count is passed in rather than read here, since it may be only this slot's share of the
// stock. Buttons are shown or hidden; whether they are enabled is not touched.
void KitchenMakerPanel::updateSlot(Slot& slot, const CookMaterial& material, int shownCount)
{
    const int id = material.itemId;
    const bool isShort = shownCount < material.quantity;
    if (slot.count && slot.need)
    {
        slot.count->setString(std::to_string(shownCount));
        slot.need->setString("/" + std::to_string(material.quantity));
        for (Label* const label : {slot.count.get(), slot.need.get()})
            label->setColor(isShort ? red : numberFont().color);
    }

    // A material that is itself the product of some cookbook offers crafting, even when there is
    // enough of it, and is then never offered for sale.
    const bool canCraft = kitchen::config().getCookbookByProductId(id);
    show(slot.craft, canCraft);
    show(slot.buy, !canCraft && isShort && kitchen::controller().materialCanBuy(id));
    writeOn(slot.buy, getApp()->getLocalizationManager()->getStringWithInt(
                          "kitchen_buy_tc", KitchenController::getPrice(id, false).price));
    const StoreData* const item = GlobalData::instance()->getStoreData(id);
    const bool isInGiftBox = CGiftService::instance()->getGiftItemCountById(id, false) > 0;
    // Asking and the gift box exclude each other: one gift of this item hides the ask button. The
    // gift box shows even when nothing is short, while asking also needs a shortage and a giftable
    // item.
    show(slot.ask, item && item->isGiftable() && !isInGiftBox && isShort);
    show(slot.giftBox, isInGiftBox);
}

// Centres count and need on the node as if they were one text. With the node at x = 100 and widths
// of 20 and 30, the start is 75; the count covers 75 to 95 and the need 95 to 125. The anchor
// terms turn these left edges into label positions.
void KitchenMakerPanel::layoutMaterialNums()
{
    for (const Slot& slot : m_slots)
    {
        if (!slot.node || !slot.count || !slot.need)
            continue;
        const float countWidth = slot.count->getContentSize().width;
        const float needWidth = slot.need->getContentSize().width;
        const float start = slot.node->getPositionX() - (countWidth + needWidth) / 2;
        const auto place = [&slot](Label* label, float x)
        {
            // The x is measured in the parent of the slot's node, but each label sits in its own
            // area, so it is converted through world space. The height set in fillSlot() stays.
            const Point world = slot.node->getParent()->convertToWorldSpace({x, 0});
            label->setPositionX(label->getParent()->convertToNodeSpace(world).x);
        };
        place(slot.count.get(), start + countWidth * slot.count->getAnchorPoint().x);
        place(slot.need.get(), start + countWidth + needWidth * slot.need->getAnchorPoint().x);
    }
}

// Null until fillSlot() has run, or when the view has no count area.
engine::Label* KitchenMakerPanel::getMaterial1NumLabel() const
{
    return m_slots[0].count.get();
}

engine::Label* KitchenMakerPanel::getMaterial2NumLabel() const
{
    return m_slots[1].count.get();
}

// The menu

void KitchenMakerPanel::enableMenu(bool enabled)
{
    if (m_menu)
        m_menu->setEnabled(enabled);
}

// Blocks only buying and crafting; asking and the gift box stay usable. An index out of range is
// ignored.
void KitchenMakerPanel::disableMenuItemsForMaterial(int index)
{
    if (index < 0 || index >= static_cast<int>(m_slots.size()))
        return;
    for (MenuItemSprite* const item : {m_slots[index].buy.get(), m_slots[index].craft.get()})
        if (item)
            item->setEnabled(false);
}

// Works on both slots, whichever was disabled. updateState() does not do this, so a blocked button
// stays blocked until this call.
void KitchenMakerPanel::restoreMenuItemsForMaterial()
{
    for (const Slot& slot : m_slots)
        for (MenuItemSprite* const item : {slot.buy.get(), slot.craft.get()})
            if (item)
                item->setEnabled(true);
}

// Counts the background's own scale but not that of its parents. It is 0 without a background.
float KitchenMakerPanel::getMakerPanelWidth()
{
    return m_background ? m_background->getContentSize().width * m_background->getScaleX() : 0;
}

float KitchenMakerPanel::getMakerPanelHeight()
{
    return m_background ? m_background->getContentSize().height * m_background->getScaleY() : 0;
}

// Pictures

void KitchenMakerPanel::trySetItemIcon(Node* node, engine::Weak<Sprite>& icon, int itemId)
{
    if (!m_cookbook)
        return engine::reportAssertion("KitchenMakerPanel", __func__, __LINE__, "no cookbook");
    // Without a path the icon is left for later: internetImageReady() sets it when a picture for
    // this id arrives.
    if (const char* const path = requestIcon(node, icon, itemId, true))
        setItemIcon(node, icon, path, itemId == m_cookbook->getProduct());
}

void KitchenMakerPanel::setItemIcon(Node* node, engine::Weak<Sprite>& icon, const char* path, bool isProduct)
{
    Sprite* const picture = replaceIcon(node, icon, path);
    if (!picture)
        return;
    // Only the height is fitted. In a holder 100 high, a picture 170 high gets a scale of 0.5 as
    // product and 0.45 as material.
    const float share = isProduct ? 0.85f : 0.85f * 0.9f; ///< of the holder's height
    const float scale = share * node->getContentSize().height / picture->getContentSize().height;
    picture->setScale(scale);
    picture->setTag(iconTag);
    const int index = node == m_slots[0].node ? 0 : node == m_slots[1].node ? 1 : 2;
    // Kept for the cook animation, which sizes its flying copies from it. A node that is neither
    // material holder counts as the product, index 2.
    m_iconScales[index] = scale;
}

void KitchenMakerPanel::internetImageReady(const char* path, const char* name, const char*)
{
    if (!name || !m_cookbook || !m_hasLoaded)
        return;
    // The name is expected to start with the item's id: "105.png" gives 105. A name without
    // leading digits gives 0.
    const int id = std::atoi(name);
    if (id == m_cookbook->getProduct() && m_productNode)
        return setItemIcon(m_productNode.get(), m_productIcon, path, true);
    // The loop goes on after a match, as both materials can be the same item.
    for (size_t i = 0; i < m_slots.size(); ++i)
    {
        const CookMaterial* const material = m_cookbook->getMaterialByIndex(static_cast<int>(i));
        if (material && material->itemId == id && m_slots[i].node)
            setItemIcon(m_slots[i].node.get(), m_slots[i].icon, path, false);
    }
}

// The order matches getIconScale(). Missing icons stay in as null, so that the indices hold.
std::vector<Sprite*> KitchenMakerPanel::getSpriteVec() const
{
    return {m_slots[0].icon.get(), m_slots[1].icon.get(), m_productIcon.get()};
}
