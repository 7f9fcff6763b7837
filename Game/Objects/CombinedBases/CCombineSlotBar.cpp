/*
 * Shows the items for one slot as a scrolling row, with arrows, a selection mark and a lock. The
 * bar wraps a node from the panel's layout; setSlotItemsVec then fills it and must come before
 * setSelectedItem, which marks the entries made there. Each entry carries its item id as its tag,
 * which ties touches, counts and selection together. Selecting an entry by touch starts a download
 * of the item's files, and only its success makes the panel show the item on the base.
 */
#include "Game/Objects/CombinedBases/CCombineSlotBar.h"

#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
/// Nodes of the bar.
enum Part : int
{
    Number = 1,
    List = 2,
    LeftArrow = 5,
    RightArrow = 6,
    EntryTemplate = 7,
    LockMenu = 8
};

/// Nodes of an entry that tells what the item makes.
enum EntryPart : int
{
    Icon = 1,
    Product = 2,
    SameProduct = 3
};

// Lets setSelectedItem find and remove an earlier mark. It must differ from the EntryPart tags,
// which are also children of an entry.
constexpr int markTag = 101;

CombineController& combining()
{
    return *controllers()->getCombineController();
}

// Does nothing without a holder or for an id below 1, so callers may pass a missing node or a
// product of 0.
void addIcon(Node* holder, int itemId)
{
    if (!holder || itemId < 1)
        return;
    const Size& size = holder->getContentSize();
    IconNode* const icon = IconNode::create(size);
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(size.width / 2, size.height / 2);
    holder->addChild(icon);
}
}

CCombineSlotBar* CCombineSlotBar::create(CCombineDisplayPanel* panel, int slot, Node* node)
{
    auto* const bar = engine::autoreleased(new CCombineSlotBar);
    bar->build(panel, slot, node);
    return bar;
}

CCombineSlotBar::CCombineSlotBar() = default;

CCombineSlotBar::~CCombineSlotBar() = default;

// The node must not be null. It becomes a child of the bar, which takes over its size.
void CCombineSlotBar::build(CCombineDisplayPanel* panel, int slot, Node* node)
{
    m_panel = panel;
    m_slot = slot;
    m_node = node;
    setContentSize(node->getContentSize());
    node->setAnchorPoint({0, 0});
    node->setPosition(0, 0);
    node->setVisible(true);
    addChild(node);
    if (Node* const holder = node->childByTag(Number))
    {
        const std::string frame = "Base_DisaplayNum" + std::to_string(slot) + ".png";
        engine::Sprite* const number = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
        number->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
        holder->addChild(number);
    }
    // Both start hidden: checkSlotAvailable decides about the lock, and the template serves only
    // to be copied.
    for (const int tag : {LockMenu, EntryTemplate})
        if (Node* const part = node->childByTag(tag))
            part->setVisible(false);
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
}

// The items

/// These parts make something of their own.
bool CCombineSlotBar::showsProducts() const
{
    // Other slots never show products. In these two, a missing panel or base counts as yes;
    // otherwise the base has to be for animals or machines.
    if (m_slot != SuperMachineSlotInputOutput && m_slot != SuperMachineSlotByProduct)
        return false;
    AreaBase* const base = m_panel ? m_panel->getBase() : nullptr;
    return !base || combining().isAnimalBase(base) || combining().isMachineBase(base);
}

Node* CCombineSlotBar::makeEntry(int itemId)
{
    const float side = m_list->getViewSize().height;
    Node* const entry = Node::create();
    entry->setContentSize({side, side});
    addIcon(entry, itemId);
    return entry;
}

Node* CCombineSlotBar::makeProductEntry(int itemId)
{
    // The template is hidden, so its copy has to be made visible.
    Node* const entry = MObjectUtils::copyCCNodeChild(m_node->childByTag(EntryTemplate));
    entry->setVisible(true);
    addIcon(entry->childByTag(Icon), itemId);
    int input = 0;
    int product = 0;
    if (m_slot == SuperMachineSlotInputOutput)
        combining().getPlugInExtraInputOutput(itemId, input, product);
    else
        product = combining().getExtraProductId(itemId);
    addIcon(entry->childByTag(Product), product);
    // Shown only in the by-product slot, for an item without an extra product; the Product node
    // then has no icon.
    if (Node* const same = entry->childByTag(SameProduct))
        same->setVisible(m_slot == SuperMachineSlotByProduct && product == 0);
    return entry;
}

void CCombineSlotBar::setSlotItemsVec(const std::vector<int>& itemIds)
{
    constexpr float entryGap = 1.5f;
    constexpr float productGap = 1.2f;
    Node* const holder = m_node->childByTag(List);
    if (!holder)
        return;
    const Size view = holder->getContentSize();
    engine::ScrollView* const list = engine::ScrollView::create();
    list->setViewSize(view);
    list->setDirection(engine::ScrollDirection::Horizontal);
    list->setDelegate(this);
    holder->addChild(list);
    // Set before the loop, because makeEntry takes the side of its square from the list's height.
    m_list = list;

    const bool withProducts = showsProducts() && m_node->childByTag(EntryTemplate);
    float end = 0;
    for (const int itemId : itemIds)
    {
        m_counts[itemId] = combining().getItemCount(itemId);
        Node* const entry = withProducts ? makeProductEntry(itemId) : makeEntry(itemId);
        const float width = entry->getContentSize().width;
        const float step = width * (withProducts ? productGap : entryGap);
        entry->setAnchorPoint({0.5f, 0.5f});
        // Centres the first entry half a view height from the left. In a view 100 high, plain
        // entries are 100 wide and 150 apart, with centres at 50, 200 and 350, so three of them
        // end at 400. A view 300 wide then scrolls; one 500 wide does not.
        entry->setPosition(0.5f * view.height + step * static_cast<float>(m_entries.size()), view.height / 2);
        FX::recursiveSetGrayMode(entry, m_counts[itemId] < 1);
        list->addChild(entry, 0, itemId);
        m_entries.push_back(entry);
        end = entry->getPositionX() + width / 2;
    }
    list->setContentSize({std::max(view.width, end), view.height});
    list->setTouchEnabled(end > view.width);
    // Called by hand so that the arrows are right before the first scroll.
    scrollViewDidScroll(list);
}

void CCombineSlotBar::scrollViewDidScroll(engine::ScrollView* view)
{
    const float offset = view->getContentOffset().x;
    // The offset falls below 0 as the content moves left. With a least offset of -100, only the
    // right arrow shows at 0, both at -50 and only the left at -100. If everything fits, neither
    // shows.
    if (Node* const arrow = m_node->childByTag(LeftArrow))
        arrow->setVisible(offset < 0);
    if (Node* const arrow = m_node->childByTag(RightArrow))
        arrow->setVisible(offset > view->getMinContainerOffset().x);
}

// An item that was never listed in the bar counts as 0.
int CCombineSlotBar::getAvailableCount(int itemId) const
{
    const auto found = m_counts.find(itemId);
    return found == m_counts.end() ? 0 : found->second;
}

void CCombineSlotBar::setSelectedItem(int itemId, bool opening)
{
    m_selectedItem = itemId;
    // Every entry loses its mark first, so an id that matches none, such as 0, just clears the
    // selection.
    for (Node* const entry : m_entries)
    {
        entry->removeChildByTag(markTag);
        if (entry->getTag() != itemId)
            continue;
        engine::Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_select.png");
        const Size& size = entry->getContentSize();
        mark->setScale(0.5f);
        mark->setPosition((showsProducts() ? 0.3f : 0.9f) * size.width, 0.3f * size.height);
        entry->addChild(mark, 1, markTag);
        if (!opening)
            continue;
        // The item in the slot is added to what the player may use: a count of 0 becomes 1 and the
        // entry is no longer grey. Each opening call adds one, so there should be one per bar.
        ++m_counts[itemId];
        FX::recursiveSetGrayMode(entry, false);
    }
}

// Whether the base's level lets the slot be used

void CCombineSlotBar::checkSlotAvailable()
{
    AreaBase* const base = m_panel ? m_panel->getBase() : nullptr;
    if (!base)
        return;
    const AreaData& record = *base->m_areaData;
    const bool isBuilt = !record.isUnderConstruction();
    // For a base of variable size, the level has to reach the slot's number: level 2 opens slots 1
    // and 2 but not 3. Other finished bases have every slot open. During construction the slot is
    // unavailable, yet no lock is shown.
    m_isAvailable = isBuilt && (!record.isVariSizeCombinableBase() || record.getUpgradeLevel() >= m_slot);
    Node* const menu = m_node->childByTag(LockMenu);
    if (!menu)
        return;
    menu->setVisible(isBuilt && !m_isAvailable);
    for (engine::Object* const child : *menu->getChildren())
        if (auto* const button = dynamic_cast<engine::MenuItem*>(child))
            button->setTarget({this, &CCombineSlotBar::onLockPressed});
}

// The sender is a menu item bound in checkSlotAvailable, which is why the plain cast to a node
// holds.
void CCombineSlotBar::onLockPressed(engine::Object* sender)
{
    if (m_panel)
        m_panel->showSlotUnavailableTip(m_slot, static_cast<const Node*>(sender)->convertToWorldSpaceAR({}));
}

// Taps: the first shows the item on the base, the second what can be done with it

Node* CCombineSlotBar::findEntry(engine::Touch* touch) const
{
    // An entry scrolled out of view still has its bounds, so the touch must also lie in the part
    // that the list shows.
    for (Node* const entry : m_entries)
        if (containsTouchLocation(touch, entry) && engine::ScrollView::isUnclipped(entry, touch->getLocation()))
            return entry;
    return nullptr;
}

// Returns false when no entry is hit, so the bar claims only touches that start on one.
bool CCombineSlotBar::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_hasMoved = false;
    m_touchedEntry = findEntry(touch);
    return m_touchedEntry;
}

void CCombineSlotBar::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    constexpr float tolerance = 8;
    // Stays set once the finger has been more than 8 away, so dragging out and back is not taken
    // for a tap.
    m_hasMoved = m_hasMoved || touch->getLocation().distance(touch->getStartLocation()) > tolerance;
}

void CCombineSlotBar::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger must be lifted over the entry it went down on; the weak pointer is empty if that
    // entry has gone meanwhile.
    Node* const entry = m_touchedEntry;
    if (m_hasMoved || !m_panel || !entry || findEntry(touch) != entry)
        return;
    const int itemId = entry->getTag();
    m_panel->setSelectedNode(entry);
    if (itemId == m_selectedItem)
        return m_panel->showOperPanel(m_slot, itemId, getAvailableCount(itemId), touch->getLocation());
    // Selects before the download is done, so a second tap opens the actions even while files are
    // still loading.
    setSelectedItem(itemId, false);
    Zentik::CRemoteResource* const files = getApp()->getResourceManager()->getResourceForMapObject(itemId);
    if (!files)
        return;
    removeSpinners();
    const Size& size = entry->getContentSize();
    FX::addWaittingAnimation(entry, size.width / 2, size.height / 2);
    // Stored before the start, because the callbacks compare the manager they get with m_download.
    // Replacing it also makes the answer to an earlier tap count for nothing.
    m_download = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    m_download->startProcess(this, files);
}

// Goes through all entries, as nothing records which one is waiting.
void CCombineSlotBar::removeSpinners()
{
    for (Node* const entry : m_entries)
        FX::delWaittingAnimation(entry);
}

void CCombineSlotBar::zipDownloadSuccess(CResourceDownloadManager* manager)
{
    // An earlier choice may come late.
    if (manager != m_download)
        return;
    removeSpinners();
    if (m_panel && isOnStage())
        m_panel->showItemOnSlot(m_selectedItem, m_slot);
}

void CCombineSlotBar::zipDownloadFailure(CResourceDownloadManager* manager)
{
    // A late failure of an earlier download must not remove the spinner of the present one. The
    // item stays selected.
    if (manager == m_download)
        removeSpinners();
}
