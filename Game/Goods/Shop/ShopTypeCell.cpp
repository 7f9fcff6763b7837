/*
 * Builds one entry of the shop's class list from two node trees, a normal look and a selected one.
 * The constructor copies both, init puts icon, title, sale label and lock on the copies, and
 * setIsSelected keeps one of them attached at a time. Badges are changed in both looks together,
 * so the detached one is up to date when its turn comes. The same badge node serves as plain
 * mention sign and as counter of unlocked items, and m_isBadgeDismissed ends the counter once the
 * cell was selected.
 */
#include "Game/Goods/Shop/ShopTypeCell.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int titleTag = 304;
constexpr int badgeTextTag = 20191107;

/// Parts of the two looks, in the normal one and in the selected one.
struct Parts
{
    int normal;
    int selected;
};
constexpr Parts icons{312, 303};
constexpr Parts badges{315, 306};
constexpr Parts saleLabels{316, 307};

Node* find(Node* look, int tag)
{
    return look ? look->childByTag(tag) : nullptr;
}

void show(Node* node, bool shown)
{
    if (node)
        node->setVisible(shown);
}

engine::Ref<Node> copyLook(Node* look)
{
    if (!look)
        return nullptr;
    // The layout's own node is only a template and stays hidden. The copy is made from the hidden
    // node and has to be made visible explicitly.
    look->setVisible(false);
    Node* const copy = MObjectUtils::copyCCNode(look);
    copy->setVisible(true);
    return copy;
}

// Class names are compared literally, and a class that isn't named here never gets a mention sign.
bool hasNews(const std::string& className)
{
    const CShopController* const shop = controllers()->getShopController();
    return (className == "Animals" && shop->isThereNotOwnedAnimalUpgraderBase()) ||
           (className == "Gears" && shop->isThereNotOwnedMachineUpgraderBase()) ||
           (className == "store_limit" && LimitPromotionController::getInstance()->ifNeedRedPoint());
}
}

ShopTypeCell* ShopTypeCell::create(const std::string& className, bool locked, Node* normal, Node* selected)
{
    auto* const cell = new ShopTypeCell(className, locked, normal, selected);
    return engine::autoreleased(cell, cell->init());
}

ShopTypeCell::ShopTypeCell(const std::string& className, bool locked, Node* normal, Node* selected)
    : m_normal(copyLook(normal)), m_selected(copyLook(selected)), m_className(className), m_isLocked(locked)
{
}

ShopTypeCell::~ShopTypeCell() = default;

bool ShopTypeCell::init()
{
    // The steps stop at the first failure. As initPromotion needs the normal look, a cell without
    // one fails here, while a missing selected look is tolerated.
    if (!TableViewCell::init() || !initIcon() || !initPromotion() || !initLock())
        return false;
    setIsSelected(false);
    m_isBadgeDismissed = false;
    removeMentionSign();
    addMentionSign();
    // A gap is built like any other cell and then hidden, so it still takes up its place in the
    // list.
    setVisible(m_className != "empty");
    return true;
}

bool ShopTypeCell::initIcon()
{
    // The joined name, such as "store_Animals.png", is a temporary that lives until showFace
    // returns, so its pointer must not be kept. The class name doubles as the key of the title.
    if (m_className != "empty")
        showFace(m_className == "store_limit" ? "HUDPanelui_limit_box.png" : ("store_" + m_className + ".png").c_str(),
                 m_className.c_str());
    return true;
}

void ShopTypeCell::showFace(const char* frame, const char* titleKey)
{
    constexpr engine::Color3B normalColor{153, 51, 0};
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getScrollWheelTabFont(false);
    // The selected look comes first because it uses the font's own colour. The normal one then
    // overwrites the colour in the same font object, so the reverse order would recolour both
    // titles.
    const std::pair<Node*, int> looks[] = {{m_selected, icons.selected}, {m_normal, icons.normal}};
    for (const auto& [look, tag] : looks)
    {
        if (Node* const holder = find(look, tag))
        {
            Sprite* const icon = makeSprite(frame);
            const Size& size = holder->getContentSize();
            const Size picture = icon->getContentSize();
            // Each axis is scaled by itself to fill the holder: a picture of 120 by 80 in a holder
            // of 60 by 60 gets 0.5 and 0.75. The lower bound of 1 avoids a division by zero for an
            // empty picture.
            icon->setScaleX(size.width / std::max(1.f, picture.width));
            icon->setScaleY(size.height / std::max(1.f, picture.height));
            icon->setPosition(size.width / 2, size.height / 2);
            holder->addChild(icon);
        }
        if (look == m_normal.get())
            font.color = normalColor;
        addCaption(find(look, titleTag), Zentik::localized(titleKey), font);
    }
}

bool ShopTypeCell::initPromotion()
{
    // Hidden first for every class, so a sale label that is visible in the layout doesn't show on
    // the wrong entry.
    removePromotionLabel();
    // A name without characters is refused, but the name "empty" passes.
    if (m_className.empty() || !m_normal)
        return false;
    if (m_className == "Currency")
        addPromotionLabel();
    return true;
}

void ShopTypeCell::addPromotionLabel()
{
    if (!DiscountData::sharedInstance()->isNowDiscounting())
        return;
    constexpr int size = 10;
    constexpr engine::Color3B white{255, 255, 255};
    constexpr engine::Color3B outline{128, 0, 0};
    const CFontManager::fontConfig font =
        CFontManager::shareFontManager()->getFont("Futura-CondensedExtraBold", size, white);
    for (Node* const holder : {find(m_normal, saleLabels.normal), find(m_selected, saleLabels.selected)})
    {
        // Either look may lack the holder, and the other still gets its label.
        if (!holder)
            continue;
        Label* const label =
            Label::create(Zentik::localized("shop_promotion_sale"), font.fontFile, static_cast<float>(font.size));
        label->setColor(font.color);
        label->enableStroke(outline, 1);
        label->setRotation(32);
        label->setPosition(holder->getContentSize().width * 0.66f, holder->getContentSize().height * 0.66f);
        holder->addChild(label);
        holder->setVisible(true);
    }
}

void ShopTypeCell::removePromotionLabel()
{
    show(find(m_normal, saleLabels.normal), false);
    show(find(m_selected, saleLabels.selected), false);
}

bool ShopTypeCell::initLock()
{
    for (const int tag : {313, 314})
        show(find(m_normal, tag), m_isLocked);
    show(find(m_selected, 305), m_isLocked);
    // Fails only when both looks are missing.
    return m_normal || m_selected;
}

void ShopTypeCell::setIsSelected(bool selected)
{
    constexpr int aboveOthers = 999999;
    constexpr float indent = 11.2f;
    m_isSelected = selected;
    Node* const gone = selected ? m_normal : m_selected;
    Node* const shown = selected ? m_selected : m_normal;
    // Removing the look doesn't destroy it, as the Ref member still owns it until it is attached
    // again.
    if (gone && gone->getParent() == this)
        removeChild(gone, false);
    // The parent check makes a repeated call with the same state harmless: position and order are
    // left as they are.
    if (shown && shown->getParent() != this)
    {
        shown->setAnchorPoint({0, 0});
        // The normal look is indented, so the selected entry sticks out to the left of the others.
        shown->setPosition(selected ? 0 : getApp()->getGraphicsContext()->adjustedScale(indent), 0);
        addChild(shown);
        // While init runs the cell has no parent yet, and there is no order to change.
        if (getParent())
            setZOrder(selected ? aboveOthers : 1);
    }
    if (!selected)
        return;
    // Drops the counter and blocks later ones. A mention sign comes back if hasNews still holds
    // for the class.
    removeUnlockItemsTip();
    if (m_className == "store_limit" && !LimitPromotionController::getInstance()->ifNeedRedPoint())
        removeMentionSign();
}

// Red points

void ShopTypeCell::addMentionSign()
{
    // A locked class gets no mention sign. The badges are left as they were, not hidden.
    if (m_isLocked || !m_normal || !m_selected)
        return;
    const bool isShown = hasNews(m_className);
    show(find(m_normal, badges.normal), isShown);
    show(find(m_selected, badges.selected), isShown);
}

void ShopTypeCell::removeMentionSign()
{
    show(find(m_normal, badges.normal), false);
    show(find(m_selected, badges.selected), false);
}

void ShopTypeCell::addUnlockItemsTip(int count)
{
    constexpr int mostDigits = 99;
    if (!m_normal || !m_selected || m_isBadgeDismissed)
        return;
    // The badge is hidden before the count is looked at, so a count below 1 also takes away a
    // mention sign.
    removeMentionSign();
    if (count < 1)
        return;
    const bool isMany = count > mostDigits;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(9);
    for (Node* const node : {find(m_normal, badges.normal), find(m_selected, badges.selected)})
    {
        // Only a sprite can change its picture, so a badge of another node type is skipped.
        auto* const badge = dynamic_cast<Sprite*>(node);
        if (!badge)
            continue;
        if (engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame("red_big.png"))
            badge->setDisplayFrame(frame);
        // The number is found again by its tag, so a second call changes the text instead of
        // adding another.
        auto* text = dynamic_cast<Label*>(badge->childByTag(badgeTextTag));
        if (!text)
        {
            text = Label::create("", font.fontFile, static_cast<float>(font.size));
            text->setColor(font.color);
            text->setPosition(badge->getContentSize().width / 2, badge->getContentSize().height / 2);
            badge->addChild(text, 0, badgeTextTag);
        }
        // 99 is written in full, while 100 becomes "99+" and is shrunk to fit the badge.
        text->setString(isMany ? std::to_string(mostDigits) + "+" : std::to_string(count));
        text->setScale(isMany ? 0.8f : 1);
        badge->setVisible(true);
    }
}

void ShopTypeCell::removeUnlockItemsTip()
{
    // The explicit removal is needed because addMentionSign returns early for a locked cell and
    // would leave the badge showing.
    removeMentionSign();
    addMentionSign();
    m_isBadgeDismissed = true;
}
