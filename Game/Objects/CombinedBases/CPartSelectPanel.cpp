/*
 * Shows a horizontal strip of icons and acts on the one tapped, in two modes told apart by
 * m_baseOid. With a base, the strip lists its occupied slots and a tap takes that part off; with 0
 * it lists given items and a tap hands the chosen one to the script handler. ccTouchEnded() finds
 * the icon, onPartSelected() stores its tag in m_selection and checks whether the part may go, and
 * close() does the detaching. Where the player must be asked first, clickedButtonAtIndex() either
 * goes on to close or drops the selection.
 */
#include "Game/Objects/CombinedBases/CPartSelectPanel.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineByproductPlugIn.h"
#include "Game/Objects/NewMachines/NewMachineCapacityPlugIn.h"
#include "Game/Objects/NewMachines/NewMachineModel.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Size;
using engine::Sprite;

namespace
{
// Stands both for an empty slot in a slot map and for no selection; m_selection starts with the
// same value.
constexpr int none = -1;
// Tag by which clickedButtonAtIndex() tells the question about the queue from the plain notice of
// refuse(), which uses 0.
constexpr int queueQuestion = 123;
constexpr const char* panelName = "CPartSelectPanel";

/// More of these than the laboratory's barn can take.
bool isTooMuchForLab(const std::vector<int>& itemIds)
{
    // Repeated ids count once each time they occur. Ids without store data, and items kept
    // elsewhere, take no room.
    const auto count = std::count_if(itemIds.begin(), itemIds.end(),
                                     [](int itemId)
                                     {
                                         const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
                                         return item && item->isInLabBarn();
                                     });
    // Exactly full is still allowed: with 4 free places, 4 items pass and 5 are too many.
    return count > LabBarnController::instance()->getAvailableCapacity();
}

/// Where a strip of this height leaves the base free, and the buttons that opened it: below both, or above where there
/// is no room.
float getHeightBesideRing(float height, const AreaBase* base)
{
    constexpr float gap = 10;
    HUDLayer* const hud = hudOnScreen();
    const auto* const ring = hud ? dynamic_cast<MoveSelectionPopup*>(hud->childByTag(MapObjectTag::moveRing)) : nullptr;
    // Without the ring there is nothing to keep clear of, so the strip goes to the middle of the
    // window.
    if (!ring || !ring->getBgSprite())
        return engine::Director::instance()->getWindowSize().height / 2;
    const float bottom = ring->getPosition().y;
    const float ground = base && base->m_baseSprite ? base->m_baseSprite->convertToWorldSpace({}).y : bottom;
    // This is the height of the strip's centre. With the ring at 200, the base at 180 and a strip
    // 60 high, it is 180 - 10 - 30 = 140.
    const float below = std::min(bottom, ground) - gap - height / 2;
    // The strip must not reach under the window's lower edge. With the ring at 70, the base at 60
    // and a strip 60 high, below is 20, less than half the strip. A ring 150 high then puts the
    // centre at 70 + 150 + 10 + 30 = 260.
    return below > height / 2 ? below : bottom + ring->getBgSprite()->getBoundingBox().size.height + gap + height / 2;
}

template <class Part> Part* findPart(const CombineData& parts, int slot)
{
    // Gives null when the slot's object is not of the wanted type, so callers test the result
    // instead of the slot.
    return dynamic_cast<Part*>(CGameMapHelper::getAreaByObjId(parts.getItemInSlot(slot)));
}
}

CPartSelectPanel* CPartSelectPanel::create(CombineData* record)
{
    auto* const panel = new CPartSelectPanel;
    // A null record becomes oid 0, which the rest of the panel takes for a list.
    return engine::autoreleased(panel, panel->build(record ? record->getBaseOid() : 0, nullptr));
}

CPartSelectPanel* CPartSelectPanel::create(engine::Array* items)
{
    auto* const panel = new CPartSelectPanel;
    return engine::autoreleased(panel, panel->build(0, items));
}

// Default text; setTip() or a derived class can replace it until the panel enters the scene.
CPartSelectPanel::CPartSelectPanel() : m_tip(Zentik::localized("super_deco_removel_tip")) {}

CPartSelectPanel::~CPartSelectPanel() = default;

bool CPartSelectPanel::build(int baseOid, engine::Array* items)
{
    if (!CPanel::init())
        return false;
    // Both values must be in place before addItemsView(), because getEntries() reads them.
    m_baseOid = baseOid;
    m_items = items;
    loadTextureSheet("selectSF.plist");
    loadTextureSheet("multiSelector.plist");
    const Size window = engine::Director::instance()->getWindowSize();
    engine::Node* const root = engine::Node::create();
    root->setContentSize(window);
    // Centred and as large as the window, the root has the same coordinates as the panel around
    // it, so window positions can be used for its children.
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    setPanel(root);
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    // Calls the virtual getEntries(). Run from the constructor, it would miss the override of a
    // derived class.
    addItemsView();
    return true;
}

CombineData* CPartSelectPanel::getRecord() const
{
    return controllers()->getCombineController()->getCombineData(m_baseOid);
}

// The strip

std::vector<CPartSelectPanel::Entry> CPartSelectPanel::getEntries()
{
    std::vector<Entry> entries;
    const CombineData* const record = getRecord();
    // Without a record the loop runs over an empty map. Slots come in ascending order: {1: 501, 2:
    // -1, 3: 502} gives icons tagged 1 and 3.
    for (const auto& [slot, partOid] : record ? record->getSlotMap() : std::map<int, int>())
        if (partOid != none)
            entries.push_back({slot, GlobalData::instance()->getObjectItemIdByOid(partOid)});
    // In a list the item id is also the tag, so the selection is the item itself.
    for (const int itemId : numbersOf(m_items))
        entries.push_back({itemId, itemId});
    return entries;
}

void CPartSelectPanel::addItemsView()
{
    constexpr size_t visibleIcons = 3;
    constexpr float widthPart = 0.8f;
    constexpr float iconPart = 0.7f;
    constexpr float arrowPart = 0.45f;
    constexpr float arrowScale = 1.2f;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    engine::Node* const root = getPanel();
    Sprite* const background = textures->spriteWithFrameNameSafe("SF_select_panel.png");
    background->setScale(0.6f);
    root->addChild(background);
    // The content size ignores the scale, so the visible size has to be worked out.
    const Size size(background->getContentSize().width * background->getScaleX(),
                    background->getContentSize().height * background->getScaleY());
    const engine::Point middle(root->getContentSize().width / 2,
                               getHeightBesideRing(size.height, CGameMapHelper::getAreaByObjId(m_baseOid)));
    background->setPosition(middle);
    for (const float side : {-1.0f, 1.0f})
    {
        Sprite* const arrow = textures->spriteWithFrameNameSafe("select_button0.png");
        // Side -1 is the left arrow with the image as drawn; side 1 is the right one, mirrored by
        // the negative scale.
        arrow->setScaleX(-side * arrowScale);
        arrow->setScaleY(arrowScale);
        arrow->setPosition(middle.x + side * arrowPart * size.width, middle.y);
        root->addChild(arrow, 2);
    }

    const Size view(widthPart * size.width, size.height);
    // A view 300 wide and 120 high gives steps of 100 and icons of min(84, 100) = 84.
    const float step = view.width / visibleIcons;
    const float side = std::min(iconPart * view.height, step);
    const std::vector<Entry> entries = getEntries();
    const float length = step * static_cast<float>(entries.size());
    const bool isLong = entries.size() > visibleIcons;
    // Short strips are centred. At steps of 100 in a view of 300, two icons are 200 long, start at
    // 50 and have their centres at 100 and 200; five icons start at 0 and scroll.
    const float left = isLong ? 0 : (view.width - length) / 2;
    engine::ScrollView* const strip = engine::ScrollView::create();
    strip->setViewSize(view);
    strip->setDirection(engine::ScrollDirection::Horizontal);
    strip->setBounceable(false);
    strip->setContentSize({std::max(view.width, length), view.height});
    for (size_t i = 0; i < entries.size(); ++i)
    {
        IconNode* const icon = IconNode::create({side, side});
        // An entry without a valid item keeps its place as an empty icon that can still be tapped.
        if (entries[i].itemId > 0)
            icon->setIcon(IconType_Item, entries[i].itemId);
        icon->setPosition(left + step * (static_cast<float>(i) + 0.5f), view.height / 2);
        // The tag is what onPartSelected() later reads as the selection.
        strip->addChild(icon, 0, entries[i].tag);
        m_icons.push_back(icon);
    }
    strip->setTouchEnabled(isLong);
    strip->setPosition(middle.x - view.width / 2, middle.y - view.height / 2);
    root->addChild(strip, 1);
    m_strip = strip;
}

void CPartSelectPanel::onEnter()
{
    constexpr int tipLevel = 10;
    CPanel::onEnter();
    willShow();
    // The text is read here, so a change made after the panel has entered does not show.
    if (TipUiUtils* const tip = TipUiUtils::getTip(m_tip.c_str()))
        addChild(tip, tipLevel);
}

// Choosing

bool CPartSelectPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    m_hasMoved = false;
    // Claims touches outside the strip too, since ccTouchEnded() closes the panel for those.
    return true;
}

void CPartSelectPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any movement makes the touch a drag, so scrolling the strip does not pick an icon.
    m_hasMoved = true;
}

void CPartSelectPanel::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_hasMoved || !hasShowed() || willBeClosed())
        return;
    // Closing may drop the last other reference while this method still runs.
    const engine::Ref<CPartSelectPanel> keep(this);
    // Must come before the loop: icons scrolled out of sight still have a position outside the
    // strip and could be hit there. A tap outside closes without a selection.
    if (!m_strip || !m_strip->getViewRect().contains(touch->getLocation()))
        return willClose();
    for (IconNode* const icon : m_icons)
        if (icon && containsTouchLocation(touch, icon))
            return onPartSelected(icon);
}

void CPartSelectPanel::onPartSelected(IconNode* icon)
{
    // Stored before the check, because after the queue question the answer arrives later and
    // close() needs the slot then.
    m_selection = icon->getTag();
    if (m_baseOid != 0 && !mayTakeOff(m_selection))
        return;
    if (m_baseOid == 0)
    {
        // The script gets an array holding the chosen id as text, the same form in which the list
        // came in.
        engine::Array* const chosen = engine::Array::create();
        chosen->addObject(engine::String::create(std::to_string(m_selection)));
        m_selectHandler.call(chosen, "Array");
    }
    willClose();
}

void CPartSelectPanel::refuse()
{
    // Forgets the slot, so that closing the panel afterwards takes nothing off.
    m_selection = none;
    QMAlertWindow::Show(0, Zentik::localized("rare_barn_over_limit"), this, Zentik::localized("OK"));
}

/// What a part holds must have a place elsewhere.
bool CPartSelectPanel::mayTakeOff(int slot)
{
    const CombineData* const parts = getRecord();
    if (!parts)
        return false;
    // Machine and capacity plug-in are checked together, because taking off either one breaks the
    // pair.
    if (slot == SuperMachineSlotMachine || slot == SuperMachineSlotCapacity)
        return mayTakeOffCapacity(*parts);
    const auto* const tray = findPart<const NewMachineByproductPlugIn>(*parts, SuperMachineSlotByProduct);
    // For the other slots nothing needs checking. For this one, what lies in the tray must fit
    // into the laboratory's barn.
    if (slot != SuperMachineSlotByProduct || !tray || !isTooMuchForLab(numbersOf(tray->m_areaData->curr_products)))
        return true;
    refuse();
    return false;
}

/// Without each other, machine and plug-in have room for less.
bool CPartSelectPanel::mayTakeOffCapacity(const CombineData& parts)
{
    const auto* const machine = findPart<const NewMachine>(parts, SuperMachineSlotMachine);
    const auto* const plugIn = findPart<const NewMachineCapacityPlugIn>(parts, SuperMachineSlotCapacity);
    // If one of the two is absent, there is no extra room to lose.
    if (!machine || !plugIn)
        return true;
    std::vector<int> surplus = machine->getCurrProduct();
    // Leaves what exceeds the machine's own capacity. If that were 6, eight products would leave
    // the last 2; with four, min() keeps the erase within the vector and nothing is left.
    surplus.erase(surplus.begin(),
                  surplus.begin() + std::min<std::ptrdiff_t>(NewMachineModel::originCapacity, std::ssize(surplus)));
    if (isTooMuchForLab(surplus))
    {
        refuse();
        return false;
    }
    // Surplus products only need room, but surplus materials need the player's consent.
    if (!machine->isCurrMaterialsOverOriginCapacity())
        return true;
    const std::string text = getApp()->getLocalizationManager()->getStringWithString(
        "machine_upgrade_improve_queue_tip", plugIn->m_areaData->getName().c_str());
    QMAlertWindow::Show(queueQuestion, text.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"))
        ->showIcon(IconType_Item, plugIn->getId());
    // Stops the tap for now but keeps m_selection, so that a later OK can finish the removal.
    return false;
}

void CPartSelectPanel::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Closing with the selection still set is what makes close() detach the part. Any other answer
    // clears it and leaves the panel open.
    if (index == AlertButtonOk && window->getTag() == queueQuestion)
        return willClose();
    m_selection = none;
}

// Leaving

void CPartSelectPanel::willClose(float)
{
    if (!willBeClosed())
        CPanel::willClose();
}

bool CPartSelectPanel::respondToBackBtn()
{
    willClose();
    return true;
}

void CPartSelectPanel::close()
{
    // Keeps the panel alive until the end, since closePanel() may release it before getParent() is
    // called.
    const engine::Ref<CPartSelectPanel> keep(this);
    // Cleared as it is read, so a repeated close() does not detach a second time.
    const int slot = std::exchange(m_selection, none);
    if (m_baseOid != 0 && slot != none)
        controllers()->getCombineController()->tryDetachObjectOfSlot(slot);
    GameScene::sharedInstance()->closePanel(panelName);
    if (getParent())
        removeFromParent();
}

// Constructing this object registers the class during static initialisation. The two create()
// overloads share a name and differ in the argument: a record or an array.
static const auto binding = engine::ScriptClass<CPartSelectPanel, Zentik::CPanel>("Game", "CPartSelectPanel")
                                .function("create", engine::overload<CombineData*>(&CPartSelectPanel::create))
                                .function("create", engine::overload<engine::Array*>(&CPartSelectPanel::create))
                                .method("setSelectHandler", &CPartSelectPanel::setSelectHandler)
                                .method("setTip", &CPartSelectPanel::setTip);
