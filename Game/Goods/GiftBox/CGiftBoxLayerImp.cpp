/*
 * Builds and runs the gift list inside a CGiftBoxFreeGiftLayer: its heading, the table or the
 * picture for an empty box, and the tip for a tapped icon. init() has to succeed first. The
 * service behind gifts() holds the current type, the search and the scroll position, and
 * reloadGiftTable() carries them into the cell count and the table's offset. Scroll and touch
 * events arrive here first and are passed on to the table. A box that opens without gifts has no
 * table, so reloading, the guide and the enabling of controls test for it.
 */
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Platform/SteadyClock.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/GiftBox/CGiftBoxCell.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/EmptyCard.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/CustomColumnTableView.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int columns = 3;
constexpr engine::Color3B white{255, 255, 255};

/// A button of the layout's menu, at a part of the list.
MenuItemLabelImage* addButton(CGiftBoxFreeGiftLayer& window, const char* caption, const char* picture,
                              const char* disabledPicture, const Point& place, int tag)
{
    Node* const menu = window.getLayerMenu();
    Node* const list = window.getGiftListViewNode();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    MenuItemLabelImage* const button = MenuItemLabelImage::create(
        Zentik::localized(caption), font.fontFile, static_cast<float>(font.size), makeSprite(picture),
        makeSprite(picture), disabledPicture ? makeSprite(disabledPicture) : nullptr, window.getMenuHandler());
    // The place is a fraction of the list's size, so {0.5, 0.05} on a list of 400 by 600 is its
    // point (200, 30). It goes through world space because the button is the menu's child, not the
    // list's.
    const Size& size = list->getContentSize();
    button->setPosition(
        menu->convertToNodeSpace(list->convertToWorldSpace({place.x * size.width, place.y * size.height})));
    menu->addChild(button, 0, tag);
    return button;
}
}

CGiftBoxLayerImp::CGiftBoxLayerImp(CGiftBoxFreeGiftLayer* owner) : m_owner(owner) {}

CGiftBoxLayerImp::~CGiftBoxLayerImp()
{
    // The alert hangs on the farm's scene and can outlast this object, which it would otherwise
    // still call.
    if (m_farmAlert)
        m_farmAlert->setDelegate(nullptr);
    if (m_table)
    {
        // The table points at this object and at two of its members, m_tableDelegate and m_source.
        // All three pointers have to go before the members do.
        m_table->setDelegate(nullptr);
        m_table->setTableDelegate(nullptr);
        m_table->setDataSource(nullptr);
        m_table->removeFromParent();
    }
    gifts().clearNewGift(false);
}

bool CGiftBoxLayerImp::init()
{
    if (!m_owner || !gifts().init())
        return false;
    loadTypeDescriptions();

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    const std::string title = std::string(Zentik::localized("giftbox_panel_title")) + "/";
    const auto look = [&font](const std::string& text, const engine::Color3B& color) {
        return Label_Config{text.c_str(), font.fontFile, static_cast<float>(font.size), color};
    };
    Label* titleLabel = nullptr;
    Label* typeLabel = nullptr;
    // A type below GIFT_TYPE_ALL has no text of its own and can't be an index, so it shows the
    // text for all gifts.
    const std::string& type = m_typeDescriptions[std::max<int>(gifts().getCurrentGiftType(), GIFT_TYPE_ALL)];
    if (!GameUtil::nodeAddTwoLabel(m_owner->getGiftTypeDescNode(), titleLabel, look(title, {0, 255, 0}), typeLabel,
                                   look(type, white)))
        return false;
    m_typeLabel = typeLabel;

    addTradeAllMenu();
    initGiftTableView(m_owner->getGiftListViewNode());
    if (MenuItemLabelImage* const tradeAll = m_owner->getTradeAllMenu())
        tradeAll->setVisible(false);
    return true;
}

void CGiftBoxLayerImp::loadTypeDescriptions()
{
    // The localized text holds the six names in the order of GIFT_TYPE, with # between them. With
    // any other number of pieces, such as five, none of them is used, since the names after a gap
    // would stand for the wrong types.
    const std::vector<std::string> texts = GameUtil::split(Zentik::localized("giftbox_types_desc"), '#');
    if (texts.size() == m_typeDescriptions.size())
        std::ranges::copy(texts, m_typeDescriptions.begin());
    else
        m_typeDescriptions = {"All", "New", "BarnStored", "UsableGift", "MapObject", "Others"};
}

void CGiftBoxLayerImp::addTradeAllMenu()
{
    if (!m_owner->getLayerMenu() || !m_owner->getGiftListViewNode())
        return;
    constexpr int tag = 1;
    MenuItemLabelImage* const button =
        addButton(*m_owner, "giftbox_tradeall_button", "button_green4.png", "button_gray0.png", {0.5f, 0.05f}, tag);
    button->setTextColor(white);
    m_owner->setTradeAllMenu(button);
}

// The table

void CGiftBoxLayerImp::initGiftTableView(Node* parent)
{
    if (!parent)
        return;
    if (gifts().getGiftCount() < 1)
        return addEmptyState(parent);

    const Size& size = parent->getContentSize();
    m_source.init(this, countCells());
    CustomColumnTableView* const table =
        CustomColumnTableView::create(&m_source, {1.04f * size.width, size.height}, columns);
    m_table = table;
    table->setDelegate(this);
    table->setTableDelegate(&m_tableDelegate);
    table->setDirection(engine::ScrollDirection::Vertical);
    table->setPosition(-0.03f * size.width, 0);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setCellsOffset({0, getApp()->getGraphicsContext()->adjustedY(5)});
    table->setPreTouchOrder(1);
    parent->addChild(table);
    m_emptyNote = addEmptyCard(*parent, {0, 0.4f, 1, 0.2f});
    addCaption(m_emptyNote.get(), Zentik::localized("giftbox_empty_tab"),
               CFontManager::shareFontManager()->getBodyTextFont(false));
    // Comes after m_table and m_emptyNote are set, since the reload leaves early without the one
    // and uses the other untested.
    reloadGiftTable(true);
    if (CGuideService::sharedInstance()->isInGuideMode())
        gifts().setCurrentGiftType(GIFT_TYPE_ALL);
}

void CGiftBoxLayerImp::addEmptyState(Node* parent)
{
    const Size& size = parent->getContentSize();
    addEmptyCard(*parent, {0.08f, 0.32f, 0.86f, 0.44f});
    Sprite* const sheep = makeSprite("image_panel_sheep1.png");
    sheep->setPosition(0.25f * size.width, 0.6f * size.height);
    parent->addChild(sheep);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    Label* const text = Label::create(Zentik::localized("giftbox_empty_content"), font.fontFile,
                                      static_cast<float>(font.size), Size(0.6f * size.width, 0.5f * size.height));
    text->setColor(font.color);
    text->setPosition(0.62f * size.width, 0.38f * size.height);
    parent->addChild(text);

    constexpr int tag = 19;
    if (m_owner->getLayerMenu())
        addButton(*m_owner, "giftbox_send_gift", "button_green1.png", nullptr, {0.35f, 0.42f}, tag)
            ->setAnchorPoint({0, 0.5f});
}

bool CGiftBoxLayerImp::hasUseAllCell() const
{
    return !gifts().getIsSearching() && gifts().getCurrentGiftType() == GIFT_TYPE_BARN_STORED &&
           gifts().isGiftTypeHasUsableItem(GIFT_TYPE_BARN_STORED);
}

unsigned CGiftBoxLayerImp::countCells() const
{
    // The bool counts as 0 or 1: seven gifts in the barn's tab make eight cells with the extra
    // one.
    return static_cast<unsigned>(gifts().getGiftCount() + hasUseAllCell());
}

// The order matters: the old distance and count are read first, then the source gets its new count
// and the table reloads, and only then do the offsets fit the new height.
void CGiftBoxLayerImp::reloadGiftTable(bool restore)
{
    gifts().updateSearchResult();
    if (!m_table)
        return;
    m_owner->initNewGiftTip();
    // The minimum offset shows the top of the list. The distance from it is kept rather than the
    // offset, since the offset shifts with the height: at a minimum of -600 and an offset of -400
    // it is 200, and if the minimum becomes -500 the same place is -300.
    const float fromTop = m_table->getContentOffset().y - m_table->getMinContainerOffset().y;
    // The source still has the old count here. Fewer cells mean that gifts have moved up under the
    // player's finger, which hasJustMovedUp() reports for a short while.
    if (!restore && countCells() < m_source.getNumberOfCells())
        m_movedUpAt = engine::SteadyClock::milliseconds();
    m_source.setNumberOfCells(countCells());
    m_emptyNote->setVisible(!countCells());
    m_table->reloadData();
    // A gift that the window points at wins over the remembered place: the top is stored, and a
    // restoring reload then reads it back below.
    if (!m_selected.empty())
        resetContentOffset();

    Point offset = gifts().getContentOffset(m_table.get());
    if (!restore)
        offset.y = m_table->getMinContainerOffset().y + fromTop;
    scrollTo(offset);
    // Stored only after scrollTo() has limited it, so that a later restore starts from a place the
    // list really had.
    if (!restore)
        gifts().setContentOffset(m_table->getContentOffset());
}

bool CGiftBoxLayerImp::hasJustMovedUp() const
{
    // In milliseconds. After a move at 1000, a tap at 1399 still counts and one at 1400 doesn't. A
    // time of 0 means that the list hasn't moved yet.
    constexpr int64_t secondTap = 400;
    return m_movedUpAt && engine::SteadyClock::milliseconds() < m_movedUpAt + secondTap;
}

void CGiftBoxLayerImp::scrollTo(const Point& offset)
{
    // A list that is shorter than the view has its top as the only place.
    const float top = m_table->getMinContainerOffset().y;
    const float bottom = m_table->getMaxContainerOffset().y;
    // The top is applied last and so wins. With a top of 100 and a bottom of 0, as in a short
    // list, an offset of 50 becomes 0 and then 100. std::clamp would need the lower limit not to
    // exceed the upper one.
    m_table->setContentOffset({offset.x, std::max(std::min(offset.y, bottom), top)});
}

void CGiftBoxLayerImp::resetContentOffset()
{
    if (m_table)
        gifts().setContentOffset(m_table->getMinContainerOffset());
}

void CGiftBoxLayerImp::scrollViewDidScroll(engine::ScrollView* view)
{
    m_table->scrollViewDidScroll(view);
}

void CGiftBoxLayerImp::scrollViewDidZoom(engine::ScrollView* view)
{
    m_table->scrollViewDidZoom(view);
}

void CGiftBoxLayerImp::scrollViewDidEndMoving(engine::ScrollView* view)
{
    m_table->scrollViewDidEndMoving(view);
    gifts().setContentOffset(m_table->getContentOffset());
}

void CGiftBoxLayerImp::scrollViewTouchBegan(const Point& point)
{
    m_table->scrollViewTouchBegan(point);
    // Held weakly until the touch ends, as the cell can go away in between. It is null for a cell
    // of another class.
    m_touchedCell =
        dynamic_cast<CGiftBoxCell*>(m_table->getTouchedInCell(static_cast<int>(point.x), static_cast<int>(point.y)));
}

void CGiftBoxLayerImp::scrollViewTouchEnd(const Point& point)
{
    m_table->scrollViewTouchEnd(point);
    const engine::Weak<CGiftBoxCell> cell = m_touchedCell;
    m_touchedCell = nullptr;
    Sprite* const icon = cell && !m_table->isScrollYMoved() ? cell->getIcon() : nullptr;
    const StoreData* const gift = cell ? gifts().getGift(cell->getStrId()) : nullptr;
    if (!gift || !containsTouchLocation(point, icon) || gift->getDesc().empty())
        return;
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, gift->getDesc().c_str(), "", 3);
    if (!tip)
        return;
    const Size& size = icon->getContentSize();
    const Point place = m_owner->convertToNodeSpace(icon->convertToWorldSpace({size.width / 2, size.height}));
    tip->setPosition(place);
    tip->adjustTapTipsPosition(place);
    m_owner->addChild(tip);
}

// What the window shows

void CGiftBoxLayerImp::setFirstCell(CGiftBoxCell* cell)
{
    m_firstCell = cell;
}

// Once this is set, onUseMaterials() gives materials straight to the object and shows no picker.
// The Ref keeps it alive meanwhile.
void CGiftBoxLayerImp::setTargetAreaBase(AreaBase* target)
{
    m_target = target;
}

void CGiftBoxLayerImp::updateGiftTypeLabel()
{
    const int type = gifts().getCurrentGiftType();
    // Types outside the named ones keep the old text, as they can't be an index.
    if (m_typeLabel && type >= GIFT_TYPE_ALL && type <= GIFT_TYPE_OTHERS)
        m_typeLabel->setString(m_typeDescriptions[type]);
}

void CGiftBoxLayerImp::setupForGuide()
{
    if (!m_table)
        return;
    constexpr int actionTag = 999;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const Size& window = m_owner->getContentSize();
    Sprite* const arrow = makeSprite("image_arrows.png");
    arrow->setRotation(45);
    arrow->setPosition(0.5f * window.width - graphics.adjustedScale(80),
                       0.6f * window.height + graphics.adjustedScale(30));
    engine::Action* const sway = GameUtil::getArrowAction(0.5f, 0.8f, 0.5f, {-20, -20});
    sway->setTag(actionTag);
    arrow->runAction(sway);
    m_owner->addChild(arrow);
}

void CGiftBoxLayerImp::hilightSelectedItem()
{
    if (m_firstCell && m_firstCell->getStrId() == m_selected)
        m_firstCell->showOutGlow(true);
}

bool CGiftBoxLayerImp::hasPanelAbove() const
{
    for (const engine::Object* const child : *m_owner->getChildren())
        if (dynamic_cast<const CBaseLayer*>(child))
            return true;
    return false;
}

// Switches the parts that take presses one by one, as each may be absent: the casts give null for
// a null or foreign node, and a box that opened empty has no table.
void CGiftBoxLayerImp::setUserInteractionEnabled(bool enabled)
{
    if (auto* const close = dynamic_cast<engine::MenuItem*>(m_owner->getCloseMenuItem()))
        close->setEnabled(enabled);
    if (MenuItemLabelImage* const tradeAll = m_owner->getTradeAllMenu())
        tradeAll->setEnabled(enabled);
    if (m_table)
        m_table->setTouchEnabled(enabled);
    if (auto* const menu = dynamic_cast<engine::Menu*>(m_owner->getLayerMenu()))
        menu->setEnabled(enabled);
}
