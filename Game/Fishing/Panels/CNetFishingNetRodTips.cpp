/*
 * Shows up to three nets, each with the rod that belongs to it, and tells about an item when its
 * picture is tapped. init loads the layout and copies its sample row for each net, while addItem
 * records the pictures by item id. The touch methods search that record, and a tap counts if it
 * begins and ends on the same item. Closing plays a sequence if the layout has one, and its end
 * removes the panel.
 */
#include "Game/Fishing/Panels/CNetFishingNetRodTips.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
/// Below the root's first node.
enum Part : int
{
    // Tags need to differ just among siblings, which is why two entries can be 1. The path {1, 1,
    // 1} goes from the root's child to the menu and on to the close button.
    PartRoot = 1,
    PartMenu = 1,
    PartTitle = 2,
    PartRow = 3,
    PartList = 4
};
enum RowPart : int
{
    RowRod = 1,
    RowNet = 2
};
constexpr int closeButton = 1;
constexpr int listTag = 20171226;
// Far above the layout at 1 and the mask at -1, so the tip is drawn over both.
constexpr int tipOrder = 20171226;
}

CNetFishingNetRodTips* CNetFishingNetRodTips::create()
{
    return engine::make<CNetFishingNetRodTips>();
}

CNetFishingNetRodTips::CNetFishingNetRodTips() = default;

// The manager is shared by reference and may outlive the panel. Clearing the delegate keeps it
// from calling a destroyed object.
CNetFishingNetRodTips::~CNetFishingNetRodTips()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
}

bool CNetFishingNetRodTips::init()
{
    constexpr int titleSize = 12;
    if (!Node::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet(fishingFile("fishing_net.plist"));
    // Filled in by the loader. The panel also works if it stays null, so each use of the manager
    // is tested.
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fishing_tips.ccbi"), this, &animations, true);
    if (!root)
        return false;
    const Size& window = engine::Director::instance()->getWindowSize();
    setContentSize(window);
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root, 1);
    m_animations = animations;
    if (m_animations)
        m_animations->setDelegate(this);
    MaskLayer* const mask = MaskLayer::create();
    // The negative order puts the mask behind the layout.
    addChild(mask, -1);
    m_mask = mask;

    if (auto* const close = dynamic_cast<engine::MenuItem*>(findNode(root, {PartRoot, PartMenu, closeButton})))
        close->setTarget({this, &CNetFishingNetRodTips::menuCallBack});
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    font.size = static_cast<int>(hud::adjusted(titleSize));
    addCaption(findNode(root, {PartRoot, PartTitle}), Zentik::localized("fish_rod_net"), font);
    Node* const area = findNode(root, {PartRoot, PartList});
    Node* const sample = findNode(root, {PartRoot, PartRow});
    // Without the list area or the sample row the panel still opens, just with no rows.
    if (area && sample)
        addRows(area, sample);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    return true;
}

void CNetFishingNetRodTips::addRows(Node* area, Node* sample)
{
    constexpr int mostRows = 3;
    CFishingContext& context = fishingContext();
    engine::Array* const nets = context.getFishingNetList();
    const int rows = nets ? std::min(nets->count(), mostRows) : 0;
    const Size& view = area->getContentSize();
    const float rowHeight = sample->getContentSize().height + hud::adjusted(5);
    // The content is at least as high as the view, so a short list starts at the top edge. Three
    // rows of 55 make 165, but in a view 200 high the content is 200.
    const Size content(view.width, std::max(rowHeight * static_cast<float>(rows), view.height));
    // Hidden but kept, since the rows are copied from it. The copies are hidden too at first and
    // have to be shown one by one.
    sample->setVisible(false);
    engine::ScrollView* const list = engine::ScrollView::create(view);
    list->setContentSize(content);
    area->addChild(list, 0, listTag);
    m_list = list;
    for (int i = 0; i < rows; ++i)
    {
        const auto* const net = dynamic_cast<CFishNet*>(nets->objectAtIndex(i));
        // The position follows the index, so an entry that isn't a net leaves a gap instead of
        // moving up the rows after it.
        if (!net)
            continue;
        Node* const row = MObjectUtils::copyCCNode(sample);
        row->setVisible(true);
        // Counts down from the top, as y grows upwards. With content 165 high and rows of 55, the
        // rows are placed at 137.5, 82.5 and 27.5.
        row->setPosition(content.width / 2, content.height - rowHeight * (static_cast<float>(i) + 0.5f));
        list->addChild(row);
        addItem(row->childByTag(RowNet), net->getId());
        addItem(row->childByTag(RowRod), context.getRelatFishRod(net->getId()));
    }
    // Scrolls to the top: content 165 high in a view 120 high gets an offset of -45, and content
    // as high as the view gets 0.
    list->setContentOffset({0, view.height - content.height});
}

void CNetFishingNetRodTips::addItem(Node* holder, int itemId)
{
    // A net without a rod leaves its place empty. An id of 0 must not enter the record, because
    // getTouchedItemID uses 0 for no hit.
    if (!holder || itemId <= 0)
        return;
    const Size& size = holder->getContentSize();
    IconNode* const icon = IconNode::create(size);
    icon->setIcon(IconType_Item, itemId);
    icon->setPosition(size.width / 2, size.height / 2);
    holder->addChild(icon, 0, itemId);
    // Each id has one entry, so if an item appears in two rows, the later picture replaces the
    // earlier one and is the one that answers taps.
    m_holders[itemId] = icon;
}

// Coming and going

void CNetFishingNetRodTips::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
    addToInspector();
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("open");
}

// Undoes onEnter in reverse order, so that a panel off the stage gets neither touches nor the back
// key.
void CNetFishingNetRodTips::onExit()
{
    removeFromInspector();
    stopTouches(this);
    Node::onExit();
}

bool CNetFishingNetRodTips::respondToBackBtn()
{
    menuCallBack(nullptr);
    return true;
}

// The flag is set first, so that further presses can't start the closing again. With a "close"
// sequence the removal waits for completedAnimationSequenceNamed; without one no such call would
// come, so the panel goes at once.
void CNetFishingNetRodTips::menuCallBack(engine::Object*)
{
    if (m_isLeaving)
        return;
    m_isLeaving = true;
    playClick();
    m_mask->willClose();
    if (m_animations && m_animations->hasSequence("close"))
        m_animations->runAnimationsForSequenceNamed("close");
    else
        removeFromParent();
}

void CNetFishingNetRodTips::completedAnimationSequenceNamed(const char* name)
{
    // The sequence "open" runs on the same manager, so its end must not remove the panel.
    if (std::string_view(name) == "close")
        removeFromParent();
}

// A tap on an item tells about it

int CNetFishingNetRodTips::getTouchedItemID(engine::Touch* touch)
{
    // The scrolled content is tested before the single pictures, which spares the search for
    // touches outside it.
    if (!m_list || !containsTouchLocation(touch, m_list->getContainer()))
        return 0;
    for (const auto& [id, holder] : m_holders)
        if (containsTouchLocation(touch, holder.get()))
            return id;
    return 0;
}

bool CNetFishingNetRodTips::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Remembers where the touch began for ccTouchEnded to compare; a touch beside the pictures is
    // turned down.
    m_touchedId = getTouchedItemID(touch);
    return m_touchedId != 0;
}

void CNetFishingNetRodTips::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger has to lift from the same item, so a touch that slides off shows no tip.
    if (getTouchedItemID(touch) != m_touchedId)
        return;
    // The id came from the keys of the map, so the lookup finds an entry and doesn't add one. The
    // picture itself may be gone, which gives null.
    Node* const holder = m_holders[m_touchedId].get();
    CMaterialTapTipsLayer* const tip = holder ? CMaterialTapTipsLayer::create(m_touchedId) : nullptr;
    if (!tip)
        return;
    // The list would cut it off.
    tip->setPosition(convertToNodeSpace(holder->convertToWorldSpace(middleOf(*holder))));
    addChild(tip, tipOrder);
}
