/*
 * Shows a catch as a grid of pictures with counts, framed by an opening and a closing animation.
 * init loads the layout, fills the grid and books the catch; onEnter then starts the touches and
 * the opening. The OK button and the back button both lead to menuCallBack, which runs the closing
 * animation and leaves the rest to its completion, or closes directly without one. The fish ids
 * double as tags of the cells, which is how a touch finds its fish.
 */
#include "Game/Fishing/Panels/FishingNetResult.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>
#include <numeric>
#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
/// Below the root's first node.
enum Part : int
{
    // The root's first node and the menu share a number because they are on different levels: the
    // path {1, 1} leads to the menu.
    PartRoot = 1,
    PartMenu = 1,
    PartGrid = 2,
    PartCell = 3,
    PartTitle = 4
};
enum CellPart : int
{
    CellPicture = 1,
    CellCount = 2
};
constexpr int okButton = 2;
constexpr int hiddenButtons[] = {3, 4};
constexpr int tipOrder = 20171226;

struct Grid
{
    int columns;
    float cellScale;
};

// Goes by the number of entries, not of fish: 8 still fit into 4 columns at full size, 9 take 5
// columns at 0.8, and from 25 on there are 7 at 0.512.
Grid getGrid(int fishCount)
{
    if (fishCount <= 8)
        return {4, 1};
    if (fishCount <= 15)
        return {5, 0.8f};
    return fishCount <= 24 ? Grid{6, 0.64f} : Grid{7, 0.512f};
}
}

FishingNetResult* FishingNetResult::create(const std::vector<int>& fishIds, const std::vector<int>& counts)
{
    return engine::make<FishingNetResult>(fishIds, counts);
}

FishingNetResult::FishingNetResult() = default;

FishingNetResult::~FishingNetResult()
{
    // A manager that outlives the panel would report to a deleted object. onExit does the same,
    // but a panel that never entered a scene gets no onExit.
    if (m_animations)
        m_animations->setDelegate(nullptr);
}

bool FishingNetResult::init(const std::vector<int>& fishIds, const std::vector<int>& counts)
{
    // Lists of different length are refused, because each count is read at the index of its fish.
    if (!CBaseLayer::init() || fishIds.size() != counts.size())
        return false;
    m_fishIds = fishIds;
    m_counts = counts;
    loadTextureSheet(fishingFile("fishing.plist"));
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("fish_obtain.ccbi", this, &animations, true);
    if (!root)
        return false;
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    setPanel(root);
    m_animations = animations;
    if (m_animations)
        m_animations->setDelegate(this);
    addMask();

    CFontManager& fonts = *CFontManager::shareFontManager();
    Node* const menu = findNode(root, {PartRoot, PartMenu});
    if (auto* const ok = dynamic_cast<engine::MenuItemSprite*>(findNode(menu, {okButton})))
    {
        const CFontManager::fontConfig font = fonts.getButtonFont(13);
        menuItemAddFontAndSelected("OK", font.fontFile, font.size, ok, true, true);
        ok->setTarget({this, &FishingNetResult::menuCallBack});
    }
    for (const int tag : hiddenButtons)
        hud::show(findNode(menu, {tag}), false);
    if (Node* const holder = findNode(root, {PartRoot, PartTitle}))
    {
        const CFontManager::fontConfig font = fonts.getDialogTitleFont();
        const Size& size = holder->getContentSize();
        addCaption(holder, Zentik::localized("fish_net_harvest"), font, {0.5f * size.width, 0.55f * size.height},
                   size.width);
    }
    addFishGrid();
    // Booked while the panel is built, not when OK is pressed, so a second panel for the same net
    // would add the fish again.
    if (fishingContext().isCurrentNetFishToday())
        changeNetFishCurrentStatus();
    fishing().playSoundEffect("fish_hit.mp3");
    return true;
}

void FishingNetResult::addFishGrid()
{
    constexpr float rowsInView = 2.5f;
    Node* const area = findNode(getPanel(), {PartRoot, PartGrid});
    Node* const sample = findNode(getPanel(), {PartRoot, PartCell});
    if (!area || !sample)
        return;
    // The sample is only a pattern to copy. It stays hidden, and each copy is made visible
    // explicitly.
    sample->setVisible(false);
    const auto fishCount = static_cast<int>(m_fishIds.size());
    const Grid grid = getGrid(fishCount);
    // Rounds up: 9 entries in 5 columns give (9 + 4) / 5 = 2 rows.
    const int rows = (fishCount + grid.columns - 1) / grid.columns;
    const Size& size = area->getContentSize();
    // One or two rows are spaced as if 2.5 filled the area, which keeps them near the top and
    // avoids a division by zero for an empty catch. With a height of 200 a row takes 80, and the
    // first stands at 200 - 40 = 160.
    const float rowHeight = size.height / (rows < 3 ? rowsInView : static_cast<float>(rows));
    // One share more than columns leaves a margin on both sides: 500 points and 4 columns give
    // places from 100 to 400.
    const float columnWidth = size.width / static_cast<float>(grid.columns + 1);
    for (int i = 0; i < fishCount; ++i)
    {
        Node* const cell = MObjectUtils::copyCCNode(sample);
        cell->setVisible(true);
        cell->setScale(grid.cellScale);
        cell->setPosition(columnWidth * static_cast<float>(1 + i % grid.columns),
                          size.height - rowHeight * (static_cast<float>(i / grid.columns) + 0.5f));
        const auto index = static_cast<size_t>(i);
        // The id becomes the tag that getTouchedItemID and ccTouchEnded search for, so an id
        // should appear once in the list.
        area->addChild(cell, 1, m_fishIds[index]);
        fillCell(cell, m_fishIds[index], m_counts[index]);
    }
}

// A missing part is skipped: without the picture's node the count is still written.
void FishingNetResult::fillCell(Node* cell, int fishId, int count)
{
    constexpr engine::Color3B green = {0, 102, 0};
    if (Node* const picture = cell->childByTag(CellPicture))
    {
        const Size& size = picture->getContentSize();
        IconNode* const icon = IconNode::create({size.height, size.height});
        icon->setIcon(IconType_Item, fishId);
        icon->setPosition(size.width / 2, size.height / 2);
        picture->addChild(icon);
    }
    Node* const area = cell->childByTag(CellCount);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    if (engine::NineSliceSprite* const background = engine::NineSliceSprite::createWithFrameName("allpanel25.png"))
    {
        background->setPreferredSize({hud::adjusted(40), hud::adjusted(15)});
        background->setPosition(0.5f * size.width, 0.15f * size.height);
        background->setOpacity(153);
        area->addChild(background);
    }
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    addCaption(area, "x" + std::to_string(count), {font.fontFile, font.size, green},
               {0.5f * size.width, 0.2f * size.height}, size.width);
}

int FishingNetResult::getFishSum() const
{
    return std::accumulate(m_counts.begin(), m_counts.end(), 0);
}

void FishingNetResult::changeNetFishCurrentStatus()
{
    fishingContext().increaseNetFishCount(getFishSum());
    fishingContext().increaseNetFishTimes();
}

// Coming and going

void FishingNetResult::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, false);
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("start");
}

void FishingNetResult::onExit()
{
    stopTouches(this);
    if (m_animations)
        m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void FishingNetResult::menuCallBack(engine::Object*)
{
    // A second press during the closing animation would start it anew.
    if (m_isLeaving)
        return;
    m_isLeaving = true;
    getMask()->willClose();
    // Without a closing sequence no completion would be reported, so the panel has to close from
    // here.
    if (m_animations && m_animations->hasSequence("close"))
        m_animations->runAnimationsForSequenceNamed("close");
    else
        willClose(0);
}

bool FishingNetResult::respondToBackBtn()
{
    menuCallBack(nullptr);
    return true;
}

void FishingNetResult::completedAnimationSequenceNamed(const char* name)
{
    // The opening sequence reports here too and must not close the panel.
    if (std::string_view(name) == "close")
        willClose(0);
}

// A tap on a fish tells about it

int FishingNetResult::getTouchedItemID(engine::Touch* touch)
{
    // Sorting a copy makes the lowest id win where cells overlap. The member keeps its order,
    // which has to match m_counts.
    std::vector<int> ids = m_fishIds;
    std::sort(ids.begin(), ids.end());
    const auto touched =
        std::find_if(ids.begin(), ids.end(),
                     [&](int id) {
                         return containsTouchLocation(touch, findNode(getPanel(), {PartRoot, PartGrid, id}));
                     });
    // Zero means that no fish was hit, so it cannot serve as a fish id.
    return touched == ids.end() ? 0 : *touched;
}

bool FishingNetResult::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchedId = getTouchedItemID(touch);
    return m_touchedId != 0;
}

void FishingNetResult::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The finger has to be lifted over the fish on which it came down; sliding off cancels the
    // tap.
    if (getTouchedItemID(touch) != m_touchedId)
        return;
    Node* const cell = findNode(getPanel(), {PartRoot, PartGrid, m_touchedId});
    CMaterialTapTipsLayer* const tip = cell ? CMaterialTapTipsLayer::create(m_touchedId) : nullptr;
    if (!tip)
        return;
    // The tip gets the same parent as the cell, so the cell's position can be used unchanged.
    tip->setPosition(cell->getPosition());
    cell->getParent()->addChild(tip, tipOrder);
}
