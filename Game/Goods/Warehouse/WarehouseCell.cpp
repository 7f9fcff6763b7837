/*
 * Draws one row of the warehouse list and handles the buttons on its slots. initWithData takes the
 * row's entries and refills the same slot nodes again and again, so helpers find earlier children
 * by tag and either update or replace them. A button's tag carries its slot number, from which the
 * handler gets back to the entry and its item. Taking out runs from startPlacing through a
 * download to zipDownloadSuccess, which puts the map into its placing state and closes the
 * warehouse; placingItemId is set meanwhile and blocks the take-out buttons. Selling opens a
 * SellStorageLayer on the window instead.
 */
#include "Game/Goods/Warehouse/WarehouseCell.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/CPlugUsagePanel.h"
#include "Game/Goods/Warehouse/SellStorageLayer.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Debugging/CCrashHandler.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
/// Of a slot.
enum Tag
{
    // Children of a slot are found again by these numbers, so two kinds of child must not share
    // one: showMark would take the other's node for its own mark.
    TagPlugInCount = 10990,
    TagCount = 10991,
    TagPicture = 10992,
    TagMenu = 10993,
    TagDevelopmentMark = 10994,
    TagCollectableMark = 10995,
    TagBaseMark = 10996,
    TagPartMark = 10997,
    TagName = 10998,
    TagSiteMark = 10999,
    TagBuiltMark = 11000,
    TagBackground = 11001,
    TagArrow = 12345
};
// Plus the slot: buttons of its menu.
constexpr int takeOutTag = 10;
constexpr int infoTag = 20;
// The handler subtracts the same offset again: the sell button of slot 2 has tag 100002, and
// sellStorage gets 2 back.
constexpr int sellTag = 100000;

constexpr int loadingTag = 100;
constexpr int loadingOrder = 100;
constexpr float backgroundHeight = 0.8f;

WarehouseController* getController()
{
    return controllers()->getWarehouseController();
}

StoreData* getItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

int tagOf(engine::Object* sender)
{
    return static_cast<Node*>(sender)->getTag();
}

void showLoadingScreen(bool shown)
{
    Node* const scene = engine::Director::instance()->getRunningScene();
    // Taking away an earlier screen first keeps at most one on the scene, also when it is shown
    // twice in a row.
    scene->removeChildByTag(loadingTag, true);
    if (shown)
        scene->addChild(engine::autoreleased(new CLoadingScreen), loadingOrder, loadingTag);
}

/// Makes the button at its first use, and gives it another look later.
void setUpButton(Node& menu, int tag, const char* frame, const char* caption, const engine::MenuHandler& pressed,
                 const engine::Point& place)
{
    constexpr float scale = 0.8f;
    // The cast also gives null when there is no such child, which is the sign to make the button.
    // Place and scale are set just then; later calls don't move it.
    auto* button = dynamic_cast<MenuItemSprite*>(menu.childByTag(tag));
    if (!button)
    {
        button = MenuItemSprite::create(makeSprite(frame));
        button->setPosition(place);
        button->setScale(scale);
        menu.addChild(button, 0, tag);
    }
    // Images, handler and caption are renewed at each call, because the slot may by now show
    // another item on another tab.
    button->setNormalImage(makeSprite(frame));
    button->setSelectedImage(makeSprite(frame));
    button->setDisabledImage(makeSprite(frame));
    button->setTarget(pressed);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false);
}

/// At the slot's upper left. Tells where a part is in use.
MenuItemSprite* makeInfoButton(float slotHeight, const engine::MenuHandler& pressed)
{
    constexpr float scale = 0.9f;
    MenuItemSprite* const button = MenuItemSprite::create(makeSprite("store_button2.png"), nullptr, nullptr, pressed);
    const Size& size = button->getContentSize();
    button->setPosition(0.2f * size.width, slotHeight - 0.2f * size.height);
    button->setScale(scale);
    return button;
}

/// Shows a mark that is made at its first use.
void showMark(Node& slot, int tag, const char* frame, bool shown, const engine::Point& place, float scale = 1)
{
    // While a mark was never needed, nothing is made. One that exists is hidden rather than
    // removed, and is put in place again at each call because its place can depend on the slot's
    // other marks.
    Node* mark = slot.childByTag(tag);
    if (!mark && shown)
    {
        mark = makeSprite(frame);
        mark->setScale(scale);
        slot.addChild(mark, 1, tag);
    }
    if (!mark)
        return;
    mark->setVisible(shown);
    mark->setPosition(place);
}
}

WarehouseCell::WarehouseCell(WarehousePanelLayer& owner, const engine::Rect& area)
    : window(&owner), plugInfoButtons(engine::Array::create())
{
    // addSlot reads the row's size, so it has to be set before the loop.
    setContentSize(area.size);
    // Without the table view no slots are made here and getSlot gives null, which is why the
    // methods below check it.
    if (getController()->getIsUseTableView())
        for (int i = 0; i < columnNum; ++i)
            addSlot(i);
    setAnchorPoint({0, 0});
}

WarehouseCell::~WarehouseCell() = default;

void WarehouseCell::addSlot(int index)
{
    const Size& row = getContentSize();
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    Sprite* const background = makeSprite("panel_Whitebackplane7.png");
    const Size size(background->getContentSize().width, background->getContentSize().height * backgroundHeight);
    background->setScaleY(backgroundHeight);
    background->setPosition(size.width / 2, size.height / 2);

    Node* const slot = Node::create();
    slot->setContentSize(size);
    slot->setAnchorPoint({0.5f, 0.5f});
    // Columns share the width left after a margin of 5 at each side. If the row is 310 wide, there
    // are three columns and adjustedX changes nothing, each gets 100 and slot 1 is centred at 1.5
    // * 100 + 5 = 155.
    slot->setPosition((static_cast<float>(index) + 0.5f) * (row.width - graphics.adjustedX(10)) / columnNum +
                          graphics.adjustedX(5),
                      row.height / 2);
    slot->addChild(background, -1, TagBackground);
    addChild(slot);
    slotNodes[static_cast<size_t>(index)] = slot;
}

void WarehouseCell::onEnter()
{
    TableViewCell::onEnter();
    // Connected only between onEnter and onExit, so a cell that is off the stage isn't called
    // about icons.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &WarehouseCell::internetImageReady);
}

void WarehouseCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

// What a slot shows

void WarehouseCell::initWithData(const std::vector<WarehouseEntry>& row)
{
    entries = row;
    // A refilled row gives up a placement that was waiting, so its take-out buttons answer again.
    placingItemId = 0;
    // The arrow belongs to the item shown before and would now point at another.
    removeArrow();
    for (int i = 0; i < columnNum; ++i)
    {
        Node* const slot = getSlot(i);
        if (!slot)
            continue;
        StoreData* const item = getSlotItem(i);
        // A last row with fewer entries than columns leaves the rest of its slots hidden, as does
        // an item the catalogue doesn't know.
        slot->setVisible(item);
        if (item)
            fillSlot(i, *slot, item);
    }
}

void WarehouseCell::fillSlot(int index, Node& slot, StoreData* item)
{
    constexpr int lineLength = 15;
    // Comes before initMenuInfo, which adds its button to the menu made here and does nothing
    // without one.
    initMenuUse(index, item);
    initMenuInfo(index);
    initNumStr(index, item);
    addCollectAndLandMarkSprite(index, item);
    addCombinableIcons(index, item);
    addBuildFinishIcon(index, item);
    // Belongs to the item shown before. It goes before the icon is looked up, which may start a
    // new one.
    FX::delWaittingAnimation(&slot);

    const Size& size = slot.getContentSize();
    slot.removeChildByTag(TagName, true);
    Label* const name = makeCaption(GameUtil::getWrapedUTF8String(item->getName(), 0, lineLength),
                                    CFontManager::shareFontManager()->getItemNameFont(13),
                                    {0.9f * size.width, 0.28f * size.height}); // clear of the rim
    name->setPosition(0.5f * size.width, 0.85f * size.height);
    slot.addChild(name, 0, TagName);

    slot.removeChildByTag(TagPicture, true);
    // With no path yet, the animation stands in until internetImageReady is called with the item's
    // id.
    if (const char* const path =
            getApp()->getResourceManager()->loadResourceForItemIcon(item->getId(), false, "item", 3))
        setIconImage(path, index);
    else
        FX::addWaittingAnimation(&slot, 0.5f * size.width, 0.55f * size.height);
}

Node* WarehouseCell::getSlot(int index) const
{
    return index >= 0 && index < columnNum ? slotNodes[static_cast<size_t>(index)].get() : nullptr;
}

StoreData* WarehouseCell::getSlotItem(int index) const
{
    return index >= 0 && index < static_cast<int>(entries.size()) ? getItem(entries[static_cast<size_t>(index)].itemId)
                                                                  : nullptr;
}

AreaData* WarehouseCell::getStoredBuild(int slot) const
{
    // An item found here also proves that the slot lies within entries. An object id of 0 means
    // the entry stands for the item as a whole and not for one object.
    const int objectId = getSlotItem(slot) ? entries[static_cast<size_t>(slot)].objectId : 0;
    return objectId ? GlobalData::instance()->getAreaData(objectId) : nullptr;
}

void WarehouseCell::initMenuUse(int slot, StoreData* item)
{
    Node* const node = getSlot(slot);
    if (!node)
        return;
    const Size& size = node->getContentSize();
    Node* menu = node->childByTag(TagMenu);
    if (!menu)
    {
        constexpr int aboveAll = 100;
        menu = engine::Menu::create();
        menu->setPosition(0, 0);
        node->addChild(menu, aboveAll, TagMenu);
    }
    const WarehouseType type = getController()->getCurrentWarehouseType();
    const AreaData* const build = getStoredBuild(slot);
    const bool hasAny = build || getController()->getStorageNum(item, type) > 0;
    const bool isSite = build && build->isUnderConstruction();
    // On the construction tab a finished building can be placed and anything else there is still
    // to be built; the other tabs just use the item.
    const char* const use = type != WarehouseTypeConstruction ? "warehouse_use_button"
                            : build && !isSite                ? "cs_deco_place_button"
                                                              : "build_button";
    const auto frame = [](bool isOn) { return isOn ? "button_green3.png" : "button_gray2.png"; };
    setUpButton(*menu, slot + takeOutTag, frame(hasAny), use,
                {this, isSite ? &WarehouseCell::buildStorage : &WarehouseCell::useStorage},
                {0.25f * size.width, 0.05f * size.height});
    // Grey here is only a look: the button stays enabled, so that sellStorage can tell the player
    // why the item can't be sold.
    setUpButton(*menu, slot + sellTag, frame(hasAny && item->canSell()), "sell_panel_confirm",
                {this, &WarehouseCell::sellStorage}, {0.75f * size.width, 0.05f * size.height});
    static_cast<MenuItemSprite*>(menu->childByTag(slot + takeOutTag))->setEnabled(hasAny);
}

void WarehouseCell::initMenuInfo(int slot)
{
    Node* const node = getSlot(slot);
    Node* const menu = node ? node->childByTag(TagMenu) : nullptr;
    if (!menu)
        return;
    // Only the plug-in tab has this button. Once made it stays in the menu and is hidden on other
    // tabs.
    const bool isShown = getController()->getCurrentWarehouseType() == WarehouseTypePlugIn;
    Node* button = menu->childByTag(slot + infoTag);
    if (!button && isShown)
    {
        button = makeInfoButton(node->getContentSize().height, {this, &WarehouseCell::openPlugInUsageInfoPanel});
        menu->addChild(button, 0, slot + infoTag);
    }
    if (button)
        button->setVisible(isShown);
}

void WarehouseCell::initPlugInfoBtn(int slot, Node* menu, float height)
{
    if (!menu || getController()->getCurrentWarehouseType() != WarehouseTypePlugIn)
        return;
    MenuItemSprite* const button = makeInfoButton(height, {this, &WarehouseCell::openPlugInUsageInfoPanel});
    menu->addChild(button, 0, slot);
    plugInfoButtons->addObject(button);
}

void WarehouseCell::initNumStr(int slot, StoreData* item)
{
    Node* const node = getSlot(slot);
    if (!node)
        return;
    // Removed before the type is looked at, so that counts left from another tab also vanish on
    // the construction tab, which shows none.
    node->removeChildByTag(TagPlugInCount, true);
    node->removeChildByTag(TagCount, true);
    const WarehouseType type = getController()->getCurrentWarehouseType();
    if (type == WarehouseTypeConstruction)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // The anchor decides to which side of the middle the text grows: 1 ends it there, 0 starts it
    // there, 0.5 centres it. With counts of 3 and 5 the two plug-in labels meet and read "3 /5".
    const auto add = [node, &font](const std::string& text, float anchor, int tag)
    {
        const Size& size = node->getContentSize();
        Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
        label->setColor(font.color);
        label->setAnchorPoint({anchor, 0.5f});
        label->setPosition(0.5f * size.width, 0.28f * size.height);
        node->addChild(label, 2, tag);
        return label;
    };
    const int count = getController()->getStorageNum(item, type);
    if (type != WarehouseTypePlugIn)
    {
        add("x" + std::to_string(count), 0.5f, TagCount);
        return;
    }
    Label* const stored = add(std::to_string(count) + " ", 1, TagPlugInCount);
    if (count < 1)
        stored->setColor({255, 0, 0});
    add("/" + std::to_string(getController()->getPlugInCountByItemId(item->getId())), 0, TagCount);
}

void WarehouseCell::addCollectAndLandMarkSprite(int slot, StoreData* item)
{
    Node* const node = getSlot(slot);
    if (!node)
        return;
    const Size& size = node->getContentSize();
    const bool isLandmark = item->getMaxUpDevPoint() > 0;
    const bool isCollectable =
        controllers()->getCollectableDecorationManager()->checkIsCollectableDecorationByItemId(item->getId());
    // The collectable mark moves up only when the landmark mark takes the lower place: in a slot
    // 100 high it lies at 60 instead of 35.
    const auto place = [&size](bool isSecond)
    { return engine::Point(0.17f * size.width, (isSecond ? 0.6f : 0.35f) * size.height); };
    showMark(*node, TagDevelopmentMark, "icon_dpadd.png", isLandmark, place(false), 0.7f);
    showMark(*node, TagCollectableMark, "store_button6.png", isCollectable, place(isLandmark));
}

void WarehouseCell::addCombinableIcons(int slot, StoreData* item)
{
    Node* const node = getSlot(slot);
    if (!node)
        return;
    const engine::Point place(0.8f * node->getContentSize().width, 0.6f * node->getContentSize().height);
    // Both marks share one place, so the base wins for an item that is both.
    const bool isBase = item->getIsCombinableBase();
    showMark(*node, TagBaseMark, "panelui_zhuangshi01.png", isBase, place);
    showMark(*node, TagPartMark, "panelui_zhuangshi02.png", !isBase && item->getIsCombinableChild(), place);
}

void WarehouseCell::addBuildFinishIcon(int slot, StoreData*)
{
    Node* const node = getSlot(slot);
    if (!node)
        return;
    const Size& size = node->getContentSize();
    // At most one of the two marks shows, and neither does when the entry isn't a particular
    // object.
    const AreaData* const build = getStoredBuild(slot);
    showMark(*node, TagSiteMark, "store_button4.png", build && build->isUnderConstruction(),
             {0.2f * size.width, 0.6f * size.height});
    showMark(*node, TagBuiltMark, "shopUI_3.png", build && !build->isUnderConstruction(),
             {size.width / 2, size.height / 2});
    if (Node* const mark = node->childByTag(TagBuiltMark))
    {
        // Stretched over the whole slot: a mark 60 wide in a slot 120 wide is scaled by 2.
        mark->setScaleX(size.width / mark->getContentSize().width);
        mark->setScaleY(size.height / mark->getContentSize().height);
    }
}

void WarehouseCell::setIconImage(const char* path, int slot)
{
    constexpr float side = 35;
    Node* const node = path ? getSlot(slot) : nullptr;
    if (path && !node)
        getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "warehouse item issue : %s",
                                                             path);
    Sprite* const picture = node ? Sprite::create(path) : nullptr;
    if (!picture)
        return;
    const float size = getApp()->getGraphicsContext()->adjustedScale(side);
    // Only now that the new picture exists does the old one go, so a file that can't be loaded
    // leaves the slot as it was.
    node->removeChildByTag(TagPicture, true);
    // Width and height are scaled apart, so any picture becomes a square: at a size of 35, one of
    // 70 by 140 gets 0.5 and 0.25.
    picture->setScaleX(size / picture->getContentSize().width);
    picture->setScaleY(size / picture->getContentSize().height);
    picture->setPosition(0.5f * node->getContentSize().width, 0.51f * node->getContentSize().height);
    node->addChild(picture, 0, TagPicture);
}

void WarehouseCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The name is the item id as text. The loop goes on after a match, because a row can hold
    // several objects of one item.
    for (int i = 0; name && i < static_cast<int>(entries.size()); ++i)
        if (entries[static_cast<size_t>(i)].itemId == std::atoi(name))
        {
            setIconImage(path, i);
            FX::delWaittingAnimation(getSlot(i));
        }
}

void WarehouseCell::loadMapObjectIcon(StoreData* item, Node* node)
{
    if (!item || !node || QMUtils::isResourceAvailable(item->getId()))
        return;
    const Size& size = node->getContentSize();
    FX::addWaittingAnimation(node, 0.5f * size.width, 0.55f * size.height);
    // Kept apart from placeDownloader so that the download callbacks, which serve both, can tell
    // an icon from an object to be placed.
    iconDownloader = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    iconDownloader->startProcess(this, item);
}

// Pointing at an item

bool WarehouseCell::outglowCell(int itemId, bool showArrow)
{
    constexpr float duration = 0.5f;
    constexpr float smaller = 0.8f;
    constexpr int aboveAll = 100;
    const auto found = std::find_if(entries.begin(), entries.end(),
                                    [=](const WarehouseEntry& entry) { return entry.itemId == itemId; });
    if (found == entries.end())
        return false;
    Node* const slot = getSlot(static_cast<int>(found - entries.begin()));
    // True says that the item is in this row, whether or not an arrow was asked for or could be
    // shown.
    if (!showArrow || !slot)
        return true;
    Sprite* const arrow = makeSprite("image_arrows.png");
    arrow->setAnchorPoint({0.5f, 0}); // its tip: beside it, it would point at the button that sells
    arrow->setPosition(0.6f * slot->getContentSize().width, 0.35f * slot->getContentSize().height);
    arrow->setRotation(45);
    arrow->runAction(GameUtil::getArrowAction(duration, smaller, duration, {-20, -20}));
    slot->addChild(arrow, aboveAll, TagArrow);
    return true;
}

void WarehouseCell::removeArrow()
{
    for (int i = 0; i < columnNum; ++i)
        if (Node* const slot = getSlot(i); slot && slot->childByTag(TagArrow))
            return slot->removeChildByTag(TagArrow, true);
}

// Taking out

void WarehouseCell::useStorage(engine::Object* sender)
{
    // Ignored while a placement is still loading, and when the touch has moved the list rather
    // than pressed the button.
    if (placingItemId != 0 || !window || window->isScrollMoved())
        return;
    playClick();
    if (const StoreData* const item = getSlotItem(tagOf(sender) - takeOutTag))
        startPlacing(item->getId());
}

/// Fetches what the object needs on the map, and then the player places it.
void WarehouseCell::startPlacing(int itemId)
{
    const StoreData* const item = getItem(itemId);
    if (!item || !BuildingUI::isCanStorage(item->getType().c_str()))
        return;
    placingItemId = itemId;
    placingType = item->getType();
    // A decoration can borrow its resources from another: item 500 with reference 300 downloads
    // 300 but is still placed as 500.
    loadItemId = placingType == "decorations" && item->getRefId() > 0 ? item->getRefId() : itemId;
    showLoadingScreen(true);
    startDownload();
}

void WarehouseCell::startDownload()
{
    // Each try gets a new manager; assigning it lets go of the one before. The item and type come
    // from members, so a retry needs no arguments.
    placeDownloader = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    placeDownloader->startProcess(this, loadItemId > 0 ? loadItemId : placingItemId, placingType.c_str());
}

void WarehouseCell::zipDownloadSuccess(CResourceDownloadManager* downloader)
{
    if (downloader == iconDownloader.get())
        return;
    showLoadingScreen(false);
    GameMap* const map = mapOnScreen();
    // Read and cleared in one step, so the buttons work again even when there is no map and
    // nothing gets placed.
    const StoreData* const item = getItem(std::exchange(placingItemId, 0));
    if (!map || !item)
        return;
    CQMEventCenter* const events = getApp()->getEventCenter();
    // What hovers is put away before the item is chosen: that would forget it.
    events->sigMapStateChanged(GameMapState_normal);
    map->setSelectedItemId(item->getId());
    CSceneManager* const scenes = controllers()->getSceneManager();
    const bool isOnWater = scenes->getCurrentMap() == WaterMap;
    // On the second farm an item may fit only the land or only the water, so the map changes to
    // the other one before placing starts.
    if (scenes->getCurrentScene() == SceneTypeSecondFarm && !item->canUseInCurrentMap(isOnWater))
        scenes->switchToMap(isOnWater ? MainMap : WaterMap);
    events->sigMapStateChanged(GameMapState_placeBarnStorage);
    map->onMapStateChanged(GameMapState_useStorage);
    // Gives the floating object the id of a stored one, so that it is this object that gets
    // placed.
    if (AreaData* const record = map->getFloatingObjData())
        record->setObjectId(getController()->getWarehouseObjectsId(item->getId()));
    GameScene::sharedInstance()->closeWarehouseLayer();
}

void WarehouseCell::zipDownloadFailure(CResourceDownloadManager* downloader)
{
    if (downloader == iconDownloader.get())
        return;
    // Above the loading screen, which takes every touch. The window may be closed by now.
    QMAlertWindow::Show(0, localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), this, localized("RETRY"),
                        localized("cancel"));
}

void WarehouseCell::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // placingItemId is still set while the question is open, so a retry can go straight on under
    // the same loading screen; cancelling clears the one and lifts the other.
    if (index == AlertButtonOk)
        return startDownload();
    placingItemId = 0;
    showLoadingScreen(false);
}

// Building what isn't finished

void WarehouseCell::buildStorage(engine::Object* sender)
{
    // Uses the take-out offset because it is the same button, given this handler by initMenuUse
    // for a site.
    const AreaData* const build = getStoredBuild(tagOf(sender) - takeOutTag);
    if (AreaBase* const object =
            build ? AreaBaseManager::sharedInstance(SceneTypeNull)->getAreaBase(build->getObjectId()) : nullptr)
        GameScene::sharedInstance()->showIncompleteBuildLayer(object, {this, &WarehouseCell::onBuildComplete});
}

void WarehouseCell::onBuildComplete(int itemId)
{
    getController()->sortStoredBuildData(); // It is taken before others of its kind that aren't finished.
    startPlacing(itemId);
}

// Selling, and the uses of a part

void WarehouseCell::sellStorage(engine::Object* sender)
{
    constexpr int aboveAll = 100;
    if (!window || window->isScrollMoved())
        return;
    removeArrow();
    playClick();
    const int slot = tagOf(sender) - sellTag;
    StoreData* const item = getSlotItem(slot);
    if (!item)
        return;
    const WarehouseType type = getController()->getCurrentWarehouseType();
    const int count = getController()->getStorageNum(item, type);
    // The grey sell button leads here too, and the message gives the reason for its look.
    if (!item->canSell() || count < 1)
        return CGameMapHelper::showTopTipMessage(
            getApp()->getLocalizationManager()->getStringWithString("operation_sell_fail", item->getName().c_str()));
    const AreaData* const build = getStoredBuild(slot);
    std::vector<int> free;
    // Asks for all of them, but fewer may come back: if 5 are stored and 3 are in free, the panel
    // below offers at most 3.
    getController()->getSellStorage(type, item->getRealId(), count, free);
    if (!build && free.empty())
        return CGameMapHelper::showTopTipMessage(getApp()->getLocalizationManager()->getStringWithString(
            "batch_produtcion_cant_sell", item->getName().c_str()));

    // The setters have to come before init, which gets the chosen count and the highest one.
    const auto panel = engine::Ref<SellStorageLayer>::adopt(new SellStorageLayer);
    panel->setStoreData(item);
    if (build)
        panel->setAreaBase(AreaBaseManager::sharedInstance(SceneTypeNull)->getAreaBase(build->getObjectId()));
    if (panel->init(1, build ? 1 : static_cast<int>(free.size())))
        window->addChild(panel, aboveAll);
}

void WarehouseCell::openPlugInUsageInfoPanel(engine::Object* sender)
{
    constexpr int aboveList = 3;
    if (!window || window->isScrollMoved())
        return;
    removeArrow();
    playClick();
    const StoreData* const item = getSlotItem(tagOf(sender) - infoTag);
    if (Node* const panel = item ? CPlugUsagePanel::create(item->getId()) : nullptr)
        window->addChild(panel, aboveList);
}
