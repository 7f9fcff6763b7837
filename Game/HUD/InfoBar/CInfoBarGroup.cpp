/*
 * Keeps several counters in one place and shows one of them, with a dropdown list to choose
 * another. Change signals put a property type into a queue. At each drawing the type at its front
 * is displayed and notified, and it leaves the queue when its counter reports the end of its
 * count. If open panels ask for it, the group moves to a display layer for that time, hides panel
 * counters that it overlaps, and returns a second after the queue has run empty. Adding types
 * marks the list as outdated, and the next unfolding builds it anew.
 */
#include "Game/HUD/InfoBar/CInfoBarGroup.h"

#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CDropdownInfobarsItem.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int infoDisplayLayerTag = 316;
constexpr int moveBackTag = 17;
constexpr const char* platePicture = "panel_Whitebackplane3.png";

engine::Node* getDisplayLayer()
{
    return GameScene::sharedInstance()->childByTag(infoDisplayLayerTag);
}

/// The counters that the open panels have themselves.
void collectPanelCounters(const engine::Node& node, std::vector<CInfoBar*>& counters)
{
    for (engine::Object* const object : *node.getChildren())
    {
        auto* const child = static_cast<engine::Node*>(object);
        // Hidden branches, the map, HUDs and the display layer are left out. The last keeps a
        // group that stands in front from taking its own counters for a panel's.
        if (!child->isShown() || child == GameScene::sharedInstance()->getPanZoomLayer() ||
            child == getDisplayLayer() || dynamic_cast<HUDLayer*>(child))
            continue;
        if (auto* const counter = dynamic_cast<CInfoBar*>(child))
            counters.push_back(counter);
        else
            collectPanelCounters(*child, counters);
    }
}

std::vector<CInfoBar*> getPanelCounters()
{
    std::vector<CInfoBar*> counters;
    collectPanelCounters(*GameScene::sharedInstance(), counters);
    return counters;
}

engine::Rect placeOf(const CInfoBar& counter)
{
    // World space makes counters with different parents comparable.
    return counter.getNodeToWorldTransform().apply(counter.getBoundingRect());
}

USER_PROPERTY_TYPE typeOfToken(int tokenId)
{
    const RewardKind* const token = findToken(tokenId);
    // An unknown token gets the invalid type, which pushUpdatingInfoBar() drops unless the group
    // includes it.
    return token ? token->counter : kPropertyInvaild;
}
}

CInfoBarGroup* CInfoBarGroup::create(float scale, int opacity)
{
    auto* const group = new CInfoBarGroup;
    // Scale and opacity are read when a counter is added, so they have to be set before the first
    // addInfoType().
    group->setBarScaleX(scale);
    group->setBarOpacity(opacity);
    return engine::autoreleased(group, group->init());
}

CInfoBarGroup::CInfoBarGroup() = default;

CInfoBarGroup::~CInfoBarGroup()
{
    removeFromInspector();
}

void CInfoBarGroup::setHUD(HUDLayer* layer)
{
    hud = layer;
}

// Its counters

void CInfoBarGroup::addInfoType(USER_PROPERTY_TYPE type)
{
    if (isTypeIncluded(type))
        return;
    CInfoBar* const bar = CInfoBar::create(type, {this, &CInfoBarGroup::infoBarCallback}, barScaleX);
    if (!bar)
        return;
    bar->setPanelOpacity(static_cast<uint8_t>(barOpacity));
    // With this the counter keeps its old number until updateDisplayInfoBar() has brought it
    // forward.
    bar->setNeedNotifyUpdate(true);
    if (hud::isFishing())
        bar->setTouchEnabled(false);
    // The first counter added becomes the visible one; later ones stay hidden until displayInfo()
    // picks them.
    if (infoMap.empty())
        currentInfoType = type;
    bar->setVisible(infoMap.empty());
    infoMap[type] = bar;
    addChild(bar);
    m_isListDirty = true;
}

void CInfoBarGroup::addInfoTypeHalfWay(USER_PROPERTY_TYPE type)
{
    // A type that is already there isn't added twice, but it is still displayed, and the list is
    // dropped so that the next unfolding makes a new one.
    addInfoType(type);
    displayInfo(type);
    dropList();
}

void CInfoBarGroup::displayInfo(USER_PROPERTY_TYPE type)
{
    if (!isTypeIncluded(type))
        return;
    // Showing one and hiding the others in the same pass keeps a single counter visible.
    for (const auto& [barType, bar] : infoMap)
        bar->setVisible(barType == type);
    currentInfoType = type;
    updateIconUnfoldMenu();
}

CInfoBar* CInfoBarGroup::getInfoBar(USER_PROPERTY_TYPE type) const
{
    const auto found = infoMap.find(type);
    return found == infoMap.end() ? nullptr : found->second.get();
}

void CInfoBarGroup::setUsable(bool usable)
{
    for (const auto& [type, bar] : infoMap)
        bar->setUsable(usable);
}

CInfoBar* CInfoBarGroup::getSpecifyButton(USER_PROPERTY_TYPE type, bool inList)
{
    return inList ? getInfoBarFromDropdownMenu(type) : getInfoBar(type);
}

CInfoBar* CInfoBarGroup::getInfoBarFromDropdownMenu(USER_PROPERTY_TYPE type)
{
    // The list's data translates the type into an index. Without a list, or for a type that it
    // doesn't hold, the result is null.
    const int index = m_list ? m_listData.getPropertyTypeIdx(type) : -1;
    if (index < 0)
        return nullptr;
    auto* const item = dynamic_cast<CDropdownInfobarsItem*>(m_list->getMenuItemByIndex(static_cast<unsigned>(index)));
    return item ? item->getInfobar() : nullptr;
}

// The list

void CInfoBarGroup::unfoldInfoList()
{
    constexpr float foldingSeconds = 0.3f;
    if (!infoMap.empty())
    {
        // The flag is cleared as it is read, so the list is rebuilt once after new types and
        // otherwise used again.
        if (std::exchange(m_isListDirty, false))
            dropList();
        if (!m_list)
            makeList();
        // The state is still the old one here: a folded group passes true and opens the list.
        if (m_list)
            m_list->showDropdownMenu(infoGroupFolded);
        infoGroupFolding = true;
        runAction(
            engine::Sequence::create({engine::Delay::create(foldingSeconds),
                                      engine::CallFunction::create({this, &CInfoBarGroup::infoListFoldingFinished})}));
    }
    // The state also changes for a group without counters, and the HUD is told of it.
    infoGroupFolded = !infoGroupFolded;
    if (infoGroupFolded)
        removeFromInspector();
    else
        addToInspector();
    if (hud)
        hud->onInfoBarGroupUnfolded(this, !infoGroupFolded);
}

void CInfoBarGroup::makeList()
{
    // The first counter stands for the size of them all, so infoMap must not be empty;
    // unfoldInfoList() checks that.
    Size item = infoMap.begin()->second->getContentSize();
    if (columnCount == 1)
        item.width *= 1.3f;
    // The place is taken before the height is doubled. In one column a counter of 100 by 40 gives
    // a place of 32.5, -20 and a cell of 130 by 80.
    const Point place(item.width / 4, -item.height / 2);
    item.height *= 2;

    std::vector<USER_PROPERTY_TYPE> types;
    for (const auto& [type, bar] : infoMap)
        types.push_back(type);
    const engine::SpriteFrame* const plate = engine::SpriteFrameCache::instance()->frame(platePicture);
    const Size size = plate ? plate->getUntrimmedSize() : Size();
    // The inner half of the plate stretches: a picture of 40 by 40 gives the rectangle 10, 10, 20,
    // 20. Without the picture the sizes are zero.
    m_listData.init(types, item, platePicture, {size.width / 4, size.height / 4, size.width / 2, size.height / 2},
                    columnCount, barScaleX);
    CDropdownMenu* const list = CDropdownMenu::create(&m_listData, this);
    if (!list)
        return;
    list->setPosition(place);
    addChild(list);
    m_list = list;
}

void CInfoBarGroup::dropList()
{
    if (m_list)
        m_list->removeFromParent();
    m_list = nullptr;
}

void CInfoBarGroup::infoListFoldingFinished()
{
    infoGroupFolding = false;
}

void CInfoBarGroup::onSelectDropdownMenuItem(engine::Node* node)
{
    const auto* const item = dynamic_cast<CDropdownInfobarsItem*>(node);
    if (!item)
        return;
    infoGroupFolding = false; // the list closes in any case, also when it has hardly unfolded
    infoBarCallback(item->getInfobar());
}

bool CInfoBarGroup::respondToBackBtn()
{
    // While the list is still moving the button does nothing, but it is answered as handled all
    // the same.
    if (!infoGroupFolded && !infoGroupFolding)
        unfoldInfoList();
    return true;
}

// The button with the counter's icon

void CInfoBarGroup::addIconUnfoldMenu()
{
    // The menu is made once; further calls only bring its icon up to date.
    if (!m_unfoldMenu)
    {
        engine::Menu* const menu = engine::Menu::create();
        menu->setPosition(0, 0);
        addChild(menu, 1);
        m_unfoldMenu = menu;
    }
    updateIconUnfoldMenu();
}

void CInfoBarGroup::updateIconUnfoldMenu()
{
    constexpr engine::Color3B pressedColor{100, 100, 100};
    // displayInfo() comes here as well in a group that never asked for the button.
    if (!m_unfoldMenu)
        return;
    const CInfoBar* const bar = getCurrentInfoBar();
    const Sprite* const icon = bar ? bar->getIcon() : nullptr;
    if (unfoldMenuItem)
        unfoldMenuItem->setVisible(icon);
    if (!icon)
        return;
    // A node has only one parent, so the counter keeps its icon and the two states of the button
    // each get a copy.
    const auto copy = [icon]
    {
        Sprite* const sprite = Sprite::create(icon->getDisplayFrame());
        sprite->setScale(icon->getScaleX());
        return sprite;
    };
    Sprite* const pressed = copy();
    pressed->setColor(pressedColor);
    if (unfoldMenuItem)
    {
        unfoldMenuItem->setNormalImage(copy());
        unfoldMenuItem->setSelectedImage(pressed);
        return;
    }
    unfoldMenuItem = engine::MenuItemSprite::create(copy(), pressed, nullptr, {this, &CInfoBarGroup::iconMenuCallback});
    m_unfoldMenu->addChild(unfoldMenuItem);
}

void CInfoBarGroup::iconMenuCallback(engine::Object*)
{
    if (CGuideService::sharedInstance()->isInGuideMode())
        return;
    playClick();
    unfoldInfoList();
}

// Changed counters come forward

void CInfoBarGroup::pushUpdatingInfoBar(USER_PROPERTY_TYPE type)
{
    // The queue holds a type once at most, however often it changes before its turn, and only
    // types of this group.
    if (isTypeIncluded(type) && std::find(m_changed.begin(), m_changed.end(), type) == m_changed.end())
        m_changed.push_back(type);
}

void CInfoBarGroup::refresh()
{
    Node::refresh();
    // The list has closed by itself: the phone took the touch on it away.
    if (!infoGroupFolded && !infoGroupFolding && m_list && !m_list->getIsShowed())
        unfoldInfoList();
    // The place is corrected at each drawing, before a counter is brought forward.
    adjustGroupPosition();
    updateDisplayInfoBar();
}

void CInfoBarGroup::updateDisplayInfoBar()
{
    if (m_changed.empty())
        return;
    const USER_PROPERTY_TYPE type = m_changed.front();
    CInfoBar* const bar = getInfoBar(type);
    if (!bar)
        return m_changed.pop_front();
    // The type stays at the front of the queue until its counter reports its end, so this runs
    // again at each drawing meanwhile. The counter must also be visible to count, which
    // displayInfo() below sees to.
    bar->setNotified(true);
    if (type != currentInfoType)
        displayInfo(type);
    // The panel's own counter tells it as well.
    const auto tellsIt = [type](const CInfoBar* counter) { return counter->getType() == type; };
    // In that case the group stays where it is. Its own counter has been notified already and
    // counts there.
    if (isNeedBringToFront() && !m_savedParent && std::ranges::any_of(getPanelCounters(), tellsIt))
        return m_changed.pop_front();
    // Once the group is in front, further calls return early.
    moveToDisplayLayer();
}

void CInfoBarGroup::removeUpdatedInfobar(CInfoBar* bar, int type)
{
    constexpr float secondsInFront = 1;
    if (m_changed.empty())
        return;
    // The signal comes from counters outside the group too, such as those of panels, so both the
    // type and the counter itself have to match.
    if (m_changed.front() == type && getInfoBar(m_changed.front()) == bar)
        m_changed.pop_front();
    // While more types wait, the group stays in front for them.
    if (!m_changed.empty())
        return;
    engine::Action* const wayBack = engine::Sequence::create(
        {engine::Delay::create(secondsInFront), engine::CallFunction::create({this, &CInfoBarGroup::moveBack})});
    wayBack->setTag(moveBackTag);
    runAction(wayBack);
}

void CInfoBarGroup::moveToDisplayLayer()
{
    engine::Node* const layer = getDisplayLayer();
    // A saved parent means that the group is in front already; saving again would lose the way
    // back.
    if (!isNeedBringToFront() || m_savedParent || !getParent() || !layer)
        return;
    stopActionsByTag(moveBackTag);
    m_savedParent = getParent();
    m_savedPosition = getPosition();
    // The position goes from the old parent's space through world space into the layer's, so the
    // group doesn't jump on the screen.
    moveTo(layer, layer->convertToNodeSpace(m_savedParent->convertToWorldSpace(m_savedPosition)));
    // Panel counters that would show through under the displayed one are hidden and remembered for
    // moveBack().
    for (CInfoBar* const counter : getPanelCounters())
        if (placeOf(*counter).intersects(placeOf(*getCurrentInfoBar())))
        {
            counter->setHide(true);
            m_covered.emplace_back(counter);
        }
    // The group is squashed to 0.7 of its height and springs back, which draws the eye to it.
    runAction(
        engine::Sequence::create({engine::ScaleTo::create(0.05f, 1, 0.7f),
                                  engine::Ease::create(engine::ScaleTo::create(0.2f, 1, 1), engine::Curve::BackOut)}));
}

void CInfoBarGroup::moveBack()
{
    // The saved parent is cleared first, so adjustGroupPosition() leaves the restored position
    // alone. A group that wasn't in front has none and isn't moved.
    if (const engine::Ref<engine::Node> parent = std::exchange(m_savedParent, nullptr))
        moveTo(parent, m_savedPosition);
    // The list is emptied as it is read, and a counter whose panel has closed in the meantime is
    // skipped.
    for (const engine::Weak<CInfoBar>& counter : std::exchange(m_covered, {}))
        if (counter)
            counter->setHide(false);
}

void CInfoBarGroup::moveTo(engine::Node* parent, const Point& position)
{
    // Between the two parents nobody else may own the group, so this reference keeps it alive.
    const engine::Ref<CInfoBarGroup> self(this);
    // Without cleanup the running actions survive the change of parent, such as the delay that
    // ends the folding.
    removeFromParent(false);
    setPosition(position);
    parent->addChild(this, getZOrder());
}

void CInfoBarGroup::adjustGroupPosition()
{
    engine::Node* const layer = getDisplayLayer();
    // The old parent may move while the group is in front, so the place is worked out anew from
    // it.
    if (m_savedParent && layer)
        setPosition(layer->convertToNodeSpace(m_savedParent->convertToWorldSpace(m_savedPosition)));
}

bool CInfoBarGroup::isNeedBringToFront() const
{
    // The latest request decides, and without one the group stays in its place.
    return !m_bringToFront.empty() && m_bringToFront.back();
}

void CInfoBarGroup::changeNeedBringToFront(bool push, bool bringToFront)
{
    // Requests nest like the panels: after push true and push false the group stays put, and one
    // pop brings true back. A pop too many is ignored.
    if (push)
        m_bringToFront.push_back(bringToFront);
    else if (!m_bringToFront.empty())
        m_bringToFront.pop_back();
}

// What it hears of, from its first stage on: panels that take it to the front and back must not make it miss anything

void CInfoBarGroup::onEnter()
{
    Node::onEnter();
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigRCChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyRc>);
    events->sigNormalFertilizerChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyNorFerti>);
    events->sigSuperFertilizerChanged.connect(this, &CInfoBarGroup::onChanged<kPropertySupFerti>);
    events->sigNormalKettleChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyNorKett>);
    events->sigSuperKettleChanged.connect(this, &CInfoBarGroup::onChanged<kPropertySupKett>);
    events->sigKitchenPowerChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyPower>);
    events->sigGasChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyGas>);
    events->sigNormalSawChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyNorSaw>);
    events->sigSuperSawChanged.connect(this, &CInfoBarGroup::onChanged<kPropertySupSaw>);
    events->sigCleanTimeChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyCleanDeco>);
    events->sigFishingChanceChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyFishingChance>);
    events->sigFluidChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyFluid>);
    events->sigEssenceChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyEssence>);
    events->sigTCChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyTradeCurrency>);
    events->sigTicketChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyCleanTicket>);
    events->sigFriendTreeCountChanged.connect(this, &CInfoBarGroup::onCountChanged<kPropertyFriendTree>);
    events->sigBuddyFertilizeCountChanged.connect(this, &CInfoBarGroup::onCountChanged<kPropertyBuddyFertilize>);
    events->sigBuddyCleanDecoCountChanged.connect(this, &CInfoBarGroup::onCountChanged<kPropertyBuddyCleanDeco>);
    events->sigTokenChanged.connect(this, &CInfoBarGroup::onTokenChanged);
    events->sigOPChanged.connect(this, &CInfoBarGroup::onOPChanged);
    // Meals count only at a neighbour's, as the farm is when the group enters the stage.
    if (GlobalData::instance()->isNeighbor())
        events->sigEatCountChanged.connect(this, &CInfoBarGroup::onChanged<kPropertyKitchenVisit>);
    events->sigInfoBarRefreshed.connect(this, &CInfoBarGroup::removeUpdatedInfobar);
    // While fishing no requests are heard through this signal.
    if (!hud::isFishing())
        events->sigBringInfoBarsToFront.connect(this, &CInfoBarGroup::changeNeedBringToFront);
}

void CInfoBarGroup::onExit()
{
    removeFromInspector();
    Node::onExit();
}

template <USER_PROPERTY_TYPE type> void CInfoBarGroup::onChanged(int)
{
    // The template argument names the property, and the amount is ignored: the queue needs only
    // the type.
    pushUpdatingInfoBar(type);
}

template <USER_PROPERTY_TYPE type> void CInfoBarGroup::onCountChanged(int, int)
{
    pushUpdatingInfoBar(type);
}

void CInfoBarGroup::onTokenChanged(int tokenId, int)
{
    pushUpdatingInfoBar(typeOfToken(tokenId));
}

void CInfoBarGroup::onOPChanged(int, bool onlyNotified)
{
    if (!onlyNotified)
        return pushUpdatingInfoBar(kPropertyOp);
    // The counter is notified without a place in the queue, so the group neither switches to it
    // nor moves to the front. If it is queued, updateDisplayInfoBar() notifies it in its turn.
    CInfoBar* const bar = getInfoBar(kPropertyOp);
    if (bar && std::find(m_changed.begin(), m_changed.end(), kPropertyOp) == m_changed.end())
        bar->setNotified(true);
}
