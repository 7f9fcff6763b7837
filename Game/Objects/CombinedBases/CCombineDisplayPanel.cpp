/*
 * Lets the player try parts on a scaled copy of a base and shows what the choice means for charm,
 * zone, product and saving. init loads the layout, makes the copy and one bar per slot, then fills
 * in the parts the base holds now. Later changes enter through showItemOnSlot, which updates
 * m_chosen, the copy and the figures in that order. m_attached keeps the parts found at opening,
 * and the save button depends on how m_chosen differs from it. Closing first plays an animation,
 * whose end removes the panel.
 */
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CCombineSlotBar.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Upgrade level given to copies of bases that vary in size; other copies get the maximum from
// their own record.
constexpr int mostLevels = 5;
constexpr int fromSkeleton = 1;
constexpr const char* panelName = "CCombineDisplayPanel";

CombineController& combining()
{
    return *controllers()->getCombineController();
}

/// One to look at.
AreaBase* makeCopy(int itemId)
{
    // The record is new and adopted here, so the changes below touch the copy alone and not the
    // object on the farm. They come before objFactory, which builds the object from the finished
    // record.
    const auto record = engine::Ref<AreaData>::adopt(createAreaData(GlobalData::instance()->getStoreData(itemId)));
    if (!record)
        return nullptr;
    // A base still being built is therefore shown finished, and at its top level rather than the
    // level it has now.
    record->setUnderConstruction(false);
    record->setStringValue("collect_type", "");
    record->setGalleryMode(true);
    record->setUpgradeLevel(record->isVariSizeCombinableBase() ? mostLevels : record->getMaxUpgradeLevel());
    AreaBase* const copy = AreaBaseManager::sharedInstance(SceneTypeNull)->objFactory(record);
    if (!copy)
        return nullptr;
    // Marks the object as temporary and keeps it from reacting to touches, since it is there for
    // display.
    copy->setIsTempItem(true);
    copy->setInteractEnabled(false);
    return copy;
}
}

CCombineDisplayPanel* CCombineDisplayPanel::create(AreaBase* base, bool fromUpgradeList)
{
    // The config is tested before the panel exists because initBars uses getConfig() without a
    // test of its own.
    if (!base || !combining().getCombineConfig(base->getId()))
        return nullptr;
    auto* const panel = new CCombineDisplayPanel(base, fromUpgradeList);
    return engine::autoreleased(panel, panel->init());
}

// The item id is stored next to the weak pointer so that getConfig still works once the base is
// gone. Charm starts from the base's own total, which already counts its present parts; later
// changes only add and subtract differences.
CCombineDisplayPanel::CCombineDisplayPanel(AreaBase* base, bool fromUpgradeList)
    : m_base(base), m_baseItemId(base->getId()), m_isFromUpgradeList(fromUpgradeList),
      m_charm(base->getExportLandscape()), m_zone(base->getLandscapeX())
{
}

CCombineDisplayPanel::~CCombineDisplayPanel() = default;

AreaBase* CCombineDisplayPanel::getBase() const
{
    return m_base;
}

const CombineConfig* CCombineDisplayPanel::getConfig() const
{
    // Looked up by item id on each call, not through m_base, so it doesn't depend on the base
    // still being there.
    return combining().getCombineConfig(m_baseItemId);
}

// Opening

bool CCombineDisplayPanel::init()
{
    // The order of the steps matters. The copy must exist before numbers or parts are placed on
    // it, the bars before showCurrentParts marks their selected items, and m_attached must be
    // filled before updateSaveButton compares with it.
    if (!CPanel::init())
        return false;
    addMask();
    Node* const root = addPanelLayout(*this, "Base_Disaplay.ccbi", m_animations, false);
    // These three nodes are used later without a test, so a layout that lacks one of them fails
    // here. The other nodes are optional and tested where they are used.
    if (!root || !m_nodes.get("areaNode") || !m_nodes.get("scrollNode") || !m_nodes.get("templateNode"))
        return false;
    // Taken off the panel, this node remains as the pattern that showOperPanel copies for each
    // box.
    if (Node* const operations = m_nodes.get("tipsPanel"))
        operations->removeFromParent();
    showBaseOnBg();
    if (!m_copy)
        return false;
    addCaption(m_nodes.get("titleNode"), Zentik::localized("super_deco_detail_des"),
               CFontManager::shareFontManager()->getPanelTitleFont(18, false));
    initBars();
    showPosiIndicators();
    showCurrentParts();
    initButtons();
    updateSaveButton();
    updateCharm();
    return true;
}

bool CCombineDisplayPanel::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    // Called while the layout loads. It fills m_nodes, from which the rest of the panel fetches
    // its nodes by name.
    return m_nodes.assign(name, node);
}

engine::MenuHandler CCombineDisplayPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector(name);
    if (selector == "onMenuItemClose")
        return {this, &CView::onMenuItemClose};
    if (selector == "onMenuItemNum")
        return {this, &CCombineDisplayPanel::onMenuItemHideNum};
    if (selector == "onMenuItemSave")
        return {this, &CCombineDisplayPanel::onMenuItemSave};
    if (selector == "onMenuItemTips")
        return {this, &CCombineDisplayPanel::onMenuItemTips};
    // A name that isn't known gets an empty handler.
    return {};
}

void CCombineDisplayPanel::showBaseOnBg()
{
    Node* const area = m_nodes.get("areaNode");
    // A failure leaves m_copy null, which init takes as its sign to give up.
    m_copy = makeCopy(m_baseItemId);
    if (!m_copy)
        return;
    // The scale is worked out before the copy is added, from its unscaled sizes.
    const Size size = area->getContentSize();
    m_copy->setScale(getScaleOfCopy(size));
    area->addChild(m_copy);
    m_copy->setPosition({0.5f * size.width, 0.45f * size.height});
}

/// As large as fits; what stands on many tiles and is low, or on few and is high, goes by its picture.
float CCombineDisplayPanel::getScaleOfCopy(const Size& area)
{
    constexpr float heightPart = 0.9f;
    constexpr float margin = 0.65f;
    // Largest scale at which a size fits the full width and 90% of the height. An area of 400 x
    // 300 and a size of 200 x 100 give min(2, 2.7) = 2. The lower bound of 1 prevents division by
    // zero for an empty size.
    const auto fit = [&area](const Size& size) {
        return std::min(area.width / std::max(1.0f, size.width),
                        heightPart * area.height / std::max(1.0f, size.height));
    };
    const Size tiles = m_copy->getContentSize();
    float scale = fit(tiles);
    // Animal and machine bases keep the full fit of their tiles. Of the rest, ornaments of the
    // skeleton type are fitted by their measured node size, and others shrink to 65%, so the 2
    // above becomes 1.3.
    if (!combining().isAnimalBase(m_copy) && !combining().isMachineBase(m_copy))
    {
        Point centre;
        if (m_copy->m_areaData->getResType() == fromSkeleton && dynamic_cast<Ornament*>(m_copy.get()))
            scale = fit(GameUtil::getCCNodeSize(m_copy, centre));
        else
            scale *= margin;
    }
    const Size picture = m_copy->getBaseSpriteSize();
    // Overhanging means that the picture is more than twice as wide or as high as the tiles. With
    // tiles of 200 x 100 and a picture of 500 x 150, 500 exceeds 400, so the picture's own fit of
    // 0.8 replaces 1.3. The scale can only go down here.
    const bool isOverhanging =
        picture.width * scale > 2 * tiles.width * scale || picture.height * scale > 2 * tiles.height * scale;
    return isOverhanging ? std::min(scale, fit(picture)) : scale;
}

/// Up to the first slot that takes nothing.
void CCombineDisplayPanel::initBars()
{
    Node* const area = m_nodes.get("scrollNode");
    Node* const pattern = m_nodes.get("templateNode");
    pattern->setVisible(false);
    std::vector<int> itemIds;
    int count = 0;
    // Slots are counted from 1 without gaps: a slot without items ends the count, even if a later
    // one had some.
    while (getConfig()->getItemsVectorOnSlot(count + 1, itemIds))
        ++count;
    const Size view = area->getContentSize();
    const float height = pattern->getContentSize().height;
    // Never shorter than the view, so that a few bars still start at its top. For a view 300 high
    // and bars of 80, five slots give a length of 400 and two give 300.
    const float length = std::max(view.height, height * static_cast<float>(count));
    engine::ScrollView* const list = engine::ScrollView::create();
    list->setViewSize(view);
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setContentSize({view.width, length});
    for (int slot = 1; slot <= count; ++slot)
    {
        CCombineSlotBar* const bar = CCombineSlotBar::create(this, slot, MObjectUtils::copyCCNodeChild(pattern));
        // Positions count from the bottom, hence the subtraction. With a length of 400 and bars of
        // 80, slot 1 lies at 320 and slot 5 at 0.
        bar->setPosition(0, length - height * static_cast<float>(slot));
        list->addChild(bar);
        getConfig()->getItemsVectorOnSlot(slot, itemIds);
        // The items have to be set before the bar checks whether its slot is available.
        bar->setSlotItemsVec(itemIds);
        bar->checkSlotAvailable();
        m_bars[slot] = bar;
    }
    // Scrolling is enabled only if the bars don't all fit. The offset below starts the list at its
    // top, where slot 1 is.
    list->setTouchEnabled(length > view.height);
    list->setContentOffset(list->getMinContainerOffset());
    area->addChild(list);
}

void CCombineDisplayPanel::initButtons()
{
    const AreaBase* const base = getBase();
    const bool isBuilt = base && !base->m_areaData->isUnderConstruction();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (auto* const save = m_nodes.get<MenuItemSprite>("btnSave"))
        menuItemAddFontAndSelected("stack_plug_save", font.fontFile, font.size, save, true, false);
    // The text is chosen once, by whether the base is finished when the panel opens.
    // updateSaveButton later only shows or hides it.
    addCaption(m_nodes.get("lackTipNode"),
               Zentik::localized(isBuilt ? "plug_lack_cannot_save" : "base_unfinished_cannot_save"),
               CFontManager::shareFontManager()->getBodyTextFont(false));
}

void CCombineDisplayPanel::showCurrentParts()
{
    const AreaBase* const base = getBase();
    const CombineData* const record = base ? combining().getCombineData(base->getObjectId()) : nullptr;
    // Without a base or a record an empty map stands in, so the loop does nothing and the panel
    // starts with empty slots.
    for (const auto& [slot, partOid] : record ? record->getSlotMap() : std::map<int, int>())
    {
        const AreaBase* const part = partOid > 0 ? CGameMapHelper::getAreaByObjId(partOid) : nullptr;
        // A slot that is empty, or whose part isn't found on the map, gets no entry in either map.
        if (!part)
            continue;
        // Both maps start equal, so nothing counts as changed yet. The part is placed directly and
        // not through showItemOnSlot, which would add its charm to a total that already has it.
        m_attached[slot] = m_chosen[slot] = part->getId();
        if (m_bars.contains(slot))
            m_bars[slot]->setSelectedItem(part->getId(), true);
        putOnCopy(part->getId(), slot);
    }
    // Done once after the loop, since a combination depends on all the chosen parts together.
    refreshCombination();
    previewTheme();
}

// Numbers over the slots

void CCombineDisplayPanel::showPosiIndicators()
{
    constexpr int level = 10;
    constexpr float scale = 0.8f;
    Node* const area = m_nodes.get("areaNode");
    const engine::Ref<engine::Array> places(m_copy->getNumDisplayNodes());
    // Without places to number, the switch and its caption have no use and are hidden.
    if (!places || places->count() == 0)
    {
        for (const char* const name : {"btnNum", "hideNumNode"})
            if (Node* const node = m_nodes.get(name))
                node->setVisible(false);
        return;
    }
    addCaption(m_nodes.get("hideNumNode"), Zentik::localized("super_deco_detail_number"),
               CFontManager::shareFontManager()->getBodyTextFont(false), engine::HorizontalAlignment::Left);
    for (engine::Object* const object : *places)
    {
        auto* const place = static_cast<Node*>(object);
        // The tag of a place is its number and picks the picture: tag 3 gives
        // "Base_DisaplayItalics3.png".
        const std::string frame = "Base_DisaplayItalics" + std::to_string(place->getTag()) + ".png";
        Sprite* const number = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
        number->setScale(scale);
        // Numbers are children of the area and not of the places, so the scale of the copy doesn't
        // change their size. In return they don't move with the copy, and followIndicators has to
        // place them.
        area->addChild(number, level, place->getTag());
        m_indicators.push_back({place, number});
    }
    followIndicators();
    // With null nothing is switched; the call only draws the mark on the button to match the
    // visible numbers.
    onMenuItemHideNum(nullptr);
}

// Carries the middle of each place through world coordinates into those of the area. Both ends are
// weak, so a pair that has lost one is skipped.
void CCombineDisplayPanel::followIndicators()
{
    const Node* const area = m_nodes.get("areaNode");
    for (const Indicator& indicator : m_indicators)
        if (indicator.place && indicator.number)
            indicator.number->setPosition(
                area->convertToNodeSpace(indicator.place->convertToWorldSpace(middleOf(*indicator.place))));
}

/// Switches them on and off. Null only shows how it stands.
void CCombineDisplayPanel::onMenuItemHideNum(engine::Object* sender)
{
    constexpr int markTag = 1;
    if (sender)
        playClick();
    bool isVisible = true;
    for (const Indicator& indicator : m_indicators)
        if (indicator.number)
        {
            // Each number flips its own state. They start out visible and change together here, so
            // the last one read speaks for the whole group.
            isVisible = sender ? !indicator.number->isVisible() : indicator.number->isVisible();
            indicator.number->setVisible(isVisible);
        }
    Node* const button = m_nodes.get("btnNum");
    if (!button)
        return;
    // The old mark goes first, so repeated calls never stack marks; a new one is added only while
    // the numbers are shown.
    button->removeChildByTag(markTag);
    if (!isVisible)
        return;
    Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("storeMarkBG2-select.png");
    mark->setPosition(middleOf(*button));
    button->addChild(mark, 1, markTag);
}

void CCombineDisplayPanel::onMenuItemTips(engine::Object*)
{
    showSlides("Guide_WareHouse02.ccbi", {Zentik::localized("warehouse_plug_title")});
}

// On and off the stage

void CCombineDisplayPanel::onEnter()
{
    CPanel::onEnter();
    // The delegate has to be set before the animation starts, as the end of "open" is reported to
    // it. onExit takes it away again.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
    followIndicators();
    // Numbers are placed anew every frame only on a base of the skeleton type that has some. For
    // others the placing above is enough.
    if (m_copy->m_areaData->getResType() == fromSkeleton && !m_indicators.empty())
        scheduleUpdate();
}

void CCombineDisplayPanel::onExit()
{
    m_animations->setDelegate(nullptr);
    CPanel::onExit();
}

void CCombineDisplayPanel::update(float)
{
    followIndicators();
}

void CCombineDisplayPanel::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence(name);
    if (sequence == "open")
    {
        // The product is shown once the opening animation is over, because its icon is placed from
        // screen positions.
        afterShow();
        updateProduct();
    }
    else if (sequence == "close")
        close();
}

void CCombineDisplayPanel::willClose(float)
{
    // A second request while the closing animation runs is ignored, so neither the sound nor the
    // animation starts again. The end of "close" then calls close().
    if (willBeClosed())
        return;
    setWillClosed();
    playClick();
    m_animations->runAnimationsForSequenceNamed("close");
}

bool CCombineDisplayPanel::respondToBackBtn()
{
    willClose();
    return true;
}

void CCombineDisplayPanel::close()
{
    // Holds the panel until the end of the method, because closePanel may drop the last reference
    // to it.
    const engine::Ref<CCombineDisplayPanel> keep(this);
    // Read and cleared before the panel is closed, so a repeated close() can't open the upgrade
    // list twice.
    const bool isFromUpgradeList = std::exchange(m_isFromUpgradeList, false);
    GameScene::sharedInstance()->closePanel(panelName);
    if (isFromUpgradeList)
        CLuaHelper::executeGlobalFunction("machine/controller.lua", "ShowAllMachineUpgradeLayer");
}

// Trying parts

AreaBase* CCombineDisplayPanel::getPartOfCopy(int slot) const
{
    // Null when the slot has no node on the copy, or when what lies first in it is no AreaBase.
    const Node* const place = m_copy->getChildSlotNode(slot);
    return place ? dynamic_cast<AreaBase*>(place->getChildren()->first()) : nullptr;
}

void CCombineDisplayPanel::putOnCopy(int itemId, int slot)
{
    // The slot is emptied in any case. An item id of 0 therefore just removes the part, and so
    // does an item of which no copy can be made.
    if (Node* const place = m_copy->getChildSlotNode(slot))
        place->removeAllChildren();
    if (AreaBase* const part = itemId > 0 ? makeCopy(itemId) : nullptr)
        m_copy->assembleObject(part, slot);
}

/// What belongs together shows as one.
void CCombineDisplayPanel::refreshCombination()
{
    // The previous group is undone first, while m_group still lists it: its slots are shown again,
    // and the node named after the combination is emptied. Clearing m_group earlier would leave
    // those slots hidden.
    for (const int slot : m_group)
        if (Node* const place = m_copy->getChildSlotNode(slot))
            place->setVisible(true);
    if (!m_group.empty())
        if (Node* const place = m_copy->getChildSlotNode(combining().getCombinationStrings(m_group)->c_str()))
            place->removeAllChildren();
    m_group.clear();
    std::map<int, int> slotsOfItems;
    // Turns slots to items into items to slots, leaving out empty ones: {1: 501, 2: 0, 3: 502}
    // becomes {501: 1, 502: 3}. An item in two slots keeps the higher one, as slots come in
    // ascending order.
    for (const auto& [slot, itemId] : m_chosen)
        if (itemId > 0)
            slotsOfItems[itemId] = slot;
    combining().showCombination(m_copy, slotsOfItems, m_group);
}

int CCombineDisplayPanel::getCharmOf(int itemId, int slot) const
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // The item's own points plus what this base grants for it in this slot. An id without store
    // data counts as 0, which covers empty slots.
    return item ? item->getCharmPointIfhas() + getConfig()->getChildItemExtraCP(itemId, slot) : 0;
}

void CCombineDisplayPanel::showItemOnSlot(int itemId, int slot)
{
    constexpr float whenItStands = 0.3f;
    if (!getConfig())
        return;
    // A slot not tried before gets an entry of 0 here. The reference is used to read the old item
    // and then to store the new one.
    int& chosen = m_chosen[slot];
    // The old part's charm comes off before the new one's is added, so this must run before chosen
    // changes. With 120 in total, an old part of 30 and a new one of 45, the result is 90 + 45 =
    // 135. The floor of 0 applies to the middle step.
    m_charm = std::max(0, m_charm - getCharmOf(chosen, slot)) + getCharmOf(itemId, slot);
    // An id without store data is stored as 0, so m_chosen holds known items or empty slots.
    chosen = GlobalData::instance()->getStoreData(itemId) ? itemId : 0;
    putOnCopy(chosen, slot);
    refreshCombination();
    // Worked out afresh as the largest value among the copy and its parts, so that removing a part
    // can lower it. A copy with 3 and parts with 4 and 6 give 6; without the last part it is 4.
    m_zone = m_copy->m_areaData->getLandscapeX();
    for (const auto& [place, partId] : m_chosen)
        if (const StoreData* const part = GlobalData::instance()->getStoreData(partId))
            m_zone = std::max(m_zone, part->getIntValue("landscape_x"));
    updateSaveButton();
    updateCharm();
    previewTheme();
    updateProduct();
    // A machine that was just placed is looked at again after 0.3 seconds, since the icon depends
    // on where its output lies on the screen.
    if (slot == SuperMachineSlotMachine && chosen > 0)
        scheduleOnce({this, &CCombineDisplayPanel::updateProduct}, whenItStands);
}

void CCombineDisplayPanel::updateCharm()
{
    constexpr engine::Color3B color{155, 75, 15};
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.color = color;
    const std::pair<const char*, int> figures[] = {{"lspNode", m_charm}, {"lspSizeNode", m_zone}};
    for (const auto& [name, value] : figures)
        if (Node* const node = m_nodes.get(name))
        {
            // The old figure is removed first, or the new one would be drawn over it.
            node->removeAllChildren();
            addCaption(node, std::to_string(value), font, engine::HorizontalAlignment::Left);
        }
}

void CCombineDisplayPanel::previewTheme()
{
    const auto theme = m_chosen.find(SuperMachineSlotTheme);
    auto* const machine = dynamic_cast<NewMachine*>(getPartOfCopy(SuperMachineSlotMachine));
    // A theme shows on a machine, so without one in the machine slot, or on a base that is no
    // super machine, there is nothing to preview.
    if (!machine || !getConfig()->isSuperMachine())
        return;
    const std::string name = theme == m_chosen.end() ? "" : combining().getThemeName(theme->second);
    // No theme chosen, or one without a name, puts the machine back to its look without a theme.
    if (name.empty())
        return machine->updateMachineAfterCombine(SuperMachineSlotTheme, 0, 0, false);
    Zentik::CRemoteResource* const files =
        getApp()->getResourceManager()->getResourceForThemeMapObject(machine->getId(), name.c_str());
    if (!files)
        return;
    // The files may still have to be fetched, so the theme is applied in zipDownloadSuccess.
    // Replacing the manager also makes an earlier download outdated, as its report no longer
    // matches m_themeDownload.
    m_themeDownload = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    m_themeDownload->startProcess(this, files);
}

void CCombineDisplayPanel::zipDownloadSuccess(CResourceDownloadManager* manager)
{
    auto* const machine = dynamic_cast<NewMachine*>(getPartOfCopy(SuperMachineSlotMachine));
    // The theme name is read again here from the current choice, and the machine is fetched anew,
    // because either may have changed during the download.
    if (manager == m_themeDownload && machine)
        machine->updateLoadingIcon(true, combining().getThemeName(m_chosen[SuperMachineSlotTheme]).c_str());
}

void CCombineDisplayPanel::zipDownloadFailure(CResourceDownloadManager*) {}

/// In the tray of the machine.
void CCombineDisplayPanel::updateProduct(float)
{
    constexpr int iconTag = 20201102;
    constexpr float side = 20;
    Node* const area = m_nodes.get("areaNode");
    // The old icon goes first, so an early return below leaves none behind.
    area->removeChildByTag(iconTag);
    AreaBase* const producer = getPartOfCopy(SuperMachineSlotMachine);
    int product = 0;
    std::vector<Point> places;
    if (auto* const machine = dynamic_cast<NewMachine*>(producer))
    {
        product = machine->getOptionProductId();
        places = machine->getMachineOutputAreaScreenPos();
    }
    else if (auto* const maker = dynamic_cast<MakerUI*>(producer))
    {
        // Makers give their product as text; text that isn't a number becomes 0 and shows no icon.
        product = std::atoi(maker->getCurrentOutputId().c_str());
        places = maker->getMachineOutputAreaScreenPos();
    }
    int input = 0;
    // A plug-in in the input and output slot may alter the product, so it is asked after the
    // machine and before the test below. The input is needed just for the call.
    if (const auto plugIn = m_chosen.find(SuperMachineSlotInputOutput); plugIn != m_chosen.end())
        combining().getPlugInExtraInputOutput(plugIn->second, input, product);
    if (product < 1 || places.empty())
        return;
    const float size = getApp()->getGraphicsContext()->adjustedScale(side);
    IconNode* const icon = IconNode::create({size, size});
    icon->setIcon(IconType_Item, product);
    // Of several output places the second is used, otherwise the only one. They are screen
    // positions and are converted to the area's coordinates.
    icon->setPosition(area->convertToNodeSpace(places[places.size() > 1 ? 1 : 0]));
    area->addChild(icon, 1, iconTag);
}

// Slots that are locked

bool CCombineDisplayPanel::isSlotAvailable(int slot) const
{
    // Searched with find, because operator[] would add an empty entry for an unknown slot. A slot
    // without a bar counts as locked.
    const auto bar = m_bars.find(slot);
    return bar != m_bars.end() && bar->second && bar->second->isAvailable();
}

bool CCombineDisplayPanel::isItemAvailableOnSlot(int itemId, int slot) const
{
    const auto bar = m_bars.find(slot);
    return bar != m_bars.end() && bar->second && bar->second->getAvailableCount(itemId) > 0;
}

void CCombineDisplayPanel::showSlotUnavailableTip(int slot, const Point& at)
{
    constexpr int level = 5;
    constexpr float seconds = 3;
    const AreaBase* const base = getBase();
    if (!base)
        return;
    // On a base that varies in size, slot n opens at level n, so slot 3 asks for level 3. On other
    // bases the tip names level 1.
    const int needed = base->m_areaData->isVariSizeCombinableBase() ? slot : 1;
    const char* const text = getApp()->getLocalizationManager()->getStringWithInt("super_deco_detail_upgrade", needed);
    CMaterialTapTipsLayer* const tip =
        CMaterialTapTipsLayer::create(0, text, base->m_areaData->getName().c_str(), seconds);
    if (!tip)
        return;
    // The point comes in world coordinates. The tip is placed at it first and then adjusted.
    tip->setPosition(convertToNodeSpace(at));
    tip->adjustTapTipsPosition(at);
    addChild(tip, level);
}

/// Only what the player has can be saved.
void CCombineDisplayPanel::updateSaveButton()
{
    const AreaBase* const base = getBase();
    const bool isBuilt = base && !base->m_areaData->isUnderConstruction();
    // Each slot must be empty, hold the part it had at opening, or hold an item with a spare one.
    // If slot 2 opened with 501, trying 502 with none to spare blocks saving, and going back to
    // 501 allows it again, spare or not. With no slots chosen this is true.
    const bool isComplete = std::all_of(m_chosen.begin(), m_chosen.end(),
                                        [this](const auto& choice)
                                        {
                                            const auto [slot, itemId] = choice;
                                            const auto before = m_attached.find(slot);
                                            const bool isSame = before != m_attached.end() && before->second == itemId;
                                            return itemId == 0 || isSame || isItemAvailableOnSlot(itemId, slot);
                                        });
    // The two conditions are exact opposites, so either the button or the explanation shows, never
    // both.
    if (Node* const save = m_nodes.get("btnSave"))
        save->setVisible(isBuilt && isComplete);
    if (Node* const missing = m_nodes.get("lackTipNode"))
        missing->setVisible(!isBuilt || !isComplete);
}
