/*
 * Shows a waving bubble with an item's picture above a parent node, passes taps on it to a C++
 * callback or a script function, and takes it away again. Showing goes in a fixed order:
 * background, icon, wave and button, because the later steps work on the bubble that the
 * background step stores. An icon that isn't at hand yet is replaced by a waiting animation until
 * its download is reported. With a delegate set, bubbleLogic decides when the bubble comes and
 * goes.
 */
#include "Game/Objects/Popups/BubbleAboveArea.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Popups/BubbleScheduler.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
constexpr const char* usualBackground = "bubble_collect.png";
// Sent along with an icon request and handed back with the download, so that internetImageReady
// can pick out the requests made here.
constexpr const char* iconRequest = "BubbleItemIcon";

engine::Sprite* loadPicture(const std::string& file)
{
    return getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(file.c_str(), true);
}
}

BubbleAboveArea::BubbleAboveArea() = default;

BubbleAboveArea::~BubbleAboveArea() = default;

BubbleAboveArea* BubbleAboveArea::createWithLuaHandler(const char* item, Node* parent, int handler,
                                                       const char* background, bool)
{
    auto* const bubble = new BubbleAboveArea;
    return engine::autoreleased(bubble, bubble->init(item, parent, handler, background, false));
}

bool BubbleAboveArea::init(const char* item, Node* parent, int handler, const char* background, bool)
{
    // A string can't be built from null, so null becomes empty. An empty item is accepted here,
    // unlike in the other init, and shows a waiting animation until an icon is set.
    m_bubbleItem = item ? item : "";
    m_pBubbleParent = parent;
    m_luaHandler.reset(handler);
    setBubbleBG(background ? background : "");
    return item && parent;
}

bool BubbleAboveArea::init(const std::string& item, Node* parent, const engine::MenuHandler& callFunc,
                           const std::string& background, bool)
{
    m_bubbleItem = item;
    m_pBubbleParent = parent;
    m_bubbleCallFunc = callFunc;
    setBubbleBG(background);
    // The fields are filled in even when this returns false for a missing parent, callback or
    // item.
    return parent && callFunc && !item.empty();
}

void BubbleAboveArea::setBubbleBG(const std::string& background)
{
    // Takes effect the next time the bubble is shown; one that is already up keeps its picture.
    m_bubbleBG = background.empty() ? usualBackground : background;
}

void BubbleAboveArea::setDelegate(BubbleAboveAreaDelegate* delegate)
{
    m_pDelegate = delegate;
}

// Showing

void BubbleAboveArea::showBubble(float)
{
    // The item is either a store id or a picture file: "1204" gives 1204 and is looked up,
    // "sign.png" gives 0 and is loaded as a file. A picture name must not begin with a number
    // above 0, or it is taken for an id.
    const int itemId = std::atoi(m_bubbleItem.c_str());
    // Remembered so that bubbleLogic can tell when the item has changed since the bubble went up.
    m_shownItem = m_bubbleItem;
    if (itemId > 0)
        createBubble(itemId, m_pBubbleParent, m_bubbleBG);
    else if (m_pBubbleParent)
        createBubble(m_bubbleItem, m_pBubbleParent, m_bubbleBG);
    // Comes last because the button is a child of the bubble.
    addBubbleSelector();
}

void BubbleAboveArea::createBubble(int itemId, Node* parent, const std::string& background)
{
    createBubbleBG(background, parent);
    createItemIcon(itemId);
    runWaveAction();
}

void BubbleAboveArea::createBubble(const std::string& item, Node* parent, const std::string& background)
{
    createBubbleBG(background, parent);
    createItemIcon(item);
    runWaveAction();
}

Node* BubbleAboveArea::createBubbleBG(const std::string& background, Node* parent)
{
    engine::Sprite* const bubble = loadPicture(background);
    // Without a parent the sprite is returned but neither attached nor stored, so m_pBubble stays
    // as it was.
    if (!bubble || !parent)
        return bubble;
    constexpr float usualScale = 1.2f;
    // With the adjustment on and a scale factor of 2, the bubble is scaled by 0.6 instead of 1.2,
    // and its foot sits a quarter of the picture's height below the parent's top instead of half.
    const float density = m_bAdjustByDevice ? engine::Director::instance()->getContentScaleFactor() : 1;
    const Size room = parent->getContentSize();
    bubble->setScale(usualScale / density);
    bubble->setAnchorPoint({0.5f, 0});
    bubble->setPosition(room.width * 0.5f, room.height - bubble->getContentSize().height * 0.5f / density);
    // The old bubble goes first, whoever put it there, so bubbles that share a parent replace each
    // other instead of piling up.
    parent->removeChildByTag(MapObjectTag::bubble);
    parent->addChild(bubble, 5, MapObjectTag::bubble);
    m_pBubble = bubble;
    return bubble;
}

void BubbleAboveArea::runWaveAction()
{
    constexpr float halfWave = 1.2f;
    GameUtil::showBubbleAnimation(m_pBubble, halfWave, m_bAdjustByDevice);
}

void BubbleAboveArea::setOpacity(unsigned char opacity)
{
    // With no bubble up the cast gives null and the call does nothing.
    if (auto* const bubble = dynamic_cast<engine::ColorNode*>(m_pBubble.get()))
        bubble->setOpacity(opacity);
}

void BubbleAboveArea::removeBubble()
{
    if (m_pBubble)
        m_pBubble->removeFromParent();
    // Both pointers are cleared together, since the icon is a child of the bubble. The shown item
    // is kept, but bubbleLogic looks at the bubble first, so the same item can be shown again.
    m_pBubble = nullptr;
    m_pItemIcon = nullptr;
}

void BubbleAboveArea::removeBubble(Node* parent)
{
    // Removes whatever bubble this parent carries, then this object's own one, which may hang on
    // another parent.
    if (parent)
        parent->removeChildByTag(MapObjectTag::bubble);
    removeBubble();
}

// The icon, which may still have to be fetched

void BubbleAboveArea::createItemIcon(int itemId)
{
    // An id that the store data doesn't know leaves the bubble without an icon or a waiting
    // animation.
    if (!m_pBubble || !GlobalData::instance()->getStoreData(itemId))
        return;
    const char* const file = getApp()->getResourceManager()->loadResourceForItemIcon(itemId, false, iconRequest);
    if (file && *file)
        return setIconImage(file, m_pBubble);
    // No file yet: listen for the download and show the animation in the icon's place meanwhile.
    setDownLoadCallBack(true);
    const Size size = m_pBubble->getContentSize();
    FX::addWaittingAnimation(m_pBubble, size.width / 2, size.height / 2);
}

void BubbleAboveArea::createItemIcon(const std::string& picture)
{
    if (!m_pBubble)
        return;
    if (picture.empty())
    {
        // No picture is named, so the animation stays until setIconImage or setItemIcon supplies
        // one.
        const Size size = m_pBubble->getContentSize();
        FX::addWaittingAnimation(m_pBubble, size.width / 2, size.height / 2);
        return;
    }
    m_pItemIcon = loadPicture(picture);
    addItemIcon(m_pItemIcon, m_pBubble);
    m_imagePath = picture;
}

void BubbleAboveArea::addItemIcon(Node* icon, Node* bubble)
{
    if (!icon || !bubble)
        return;
    // The icon gets at most 68% of the bubble's width and height and keeps its proportions. In a
    // bubble of 100 by 120, an icon of 50 by 80 has ratios 2 and 1.5; the smaller gives a scale of
    // 1.02, so it becomes 51 by 81.6.
    constexpr float part = 0.68f;
    const Size room = bubble->getContentSize();
    const Size size = icon->getContentSize();
    icon->setPosition(room.width * 0.5f, room.height * 0.55f);
    // An icon without a size keeps its scale, which avoids dividing by zero.
    if (size.width > 0 && size.height > 0)
        icon->setScale(part * std::min(room.width / size.width, room.height / size.height));
    bubble->removeChildByTag(MapObjectTag::bubbleIcon);
    bubble->addChild(icon, 0, MapObjectTag::bubbleIcon);
}

void BubbleAboveArea::setIconImage(const char* file, Node* bubble)
{
    if (!file || !bubble)
        return;
    engine::Sprite* const icon = loadPicture(file);
    // Stored even when loading fails, because internetImageReady takes a null icon as a sign to go
    // on listening. The waiting animation then stays too.
    m_pItemIcon = icon;
    if (!icon)
        return;
    FX::delWaittingAnimation(bubble);
    addItemIcon(icon, bubble);
    m_imagePath = file;
}

void BubbleAboveArea::setItemIcon(Node* icon)
{
    if (!icon || !m_pBubble)
        return;
    FX::delWaittingAnimation(m_pBubble);
    addItemIcon(icon, m_pBubble);
    // A node handed in from outside has no known file, so the old path must not remain.
    m_imagePath.clear();
    m_pItemIcon = icon;
}

void BubbleAboveArea::setDownLoadCallBack(bool on)
{
    auto& downloaded = getApp()->getEventCenter()->imageResourceDownloaded;
    // Disconnecting first means that repeated calls leave a single connection; with false, this is
    // all that happens.
    downloaded.disconnect(this);
    if (on)
        downloaded.connect(this, &BubbleAboveArea::internetImageReady);
}

void BubbleAboveArea::internetImageReady(const char* file, const char* id, const char* callback)
{
    // The item is looked up when the picture arrives, not when it was requested. If the item has
    // changed meanwhile, the ids differ and the late picture is ignored. The null tests come
    // before string_view and atoi, which can't take null.
    const StoreData* const item = GlobalData::instance()->getStoreData(m_bubbleItem);
    if (!item || !id || !callback || std::string_view(callback) != iconRequest || std::atoi(id) != item->getId())
        return;
    setIconImage(file, m_pBubble);
    // If the bubble was removed while waiting, no icon gets set and the connection stays for a
    // later picture.
    if (m_pItemIcon)
        setDownLoadCallBack(false);
}

// A tap on it

void BubbleAboveArea::addBubbleSelector()
{
    // The C++ callback wins over a script function. With neither, the bubble gets no button.
    if (m_bubbleCallFunc)
        addBubbleSelector(m_bubbleCallFunc);
    else if (m_luaHandler.getId() > 0)
        addBubbleSelector(m_luaHandler.getId());
}

void BubbleAboveArea::addBubbleSelector(const engine::MenuHandler& callFunc)
{
    addButton(engine::MenuItem::create(callFunc));
}

/// The bubble keeps the script function, since it can show again.
void BubbleAboveArea::addBubbleSelector(int)
{
    addButton(engine::MenuItem::create({this, &BubbleAboveArea::callScript}));
}

void BubbleAboveArea::callScript(engine::Object* button)
{
    // The script might drop the last reference to this bubble, so it is held until the call
    // returns.
    const engine::Ref<BubbleAboveArea> keep(this);
    m_luaHandler.call(button, "MenuItem");
}

void BubbleAboveArea::addButton(engine::MenuItem* button)
{
    if (!m_pBubble)
        return;
    // The button covers the whole picture: the menu sits at the bubble's centre and the button at
    // the menu's origin. As a child of the bubble, it moves, scales and disappears with it.
    const Size size = m_pBubble->getContentSize();
    button->setContentSize(size);
    button->setPosition({});
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    menu->setAnchorPoint({0.5f, 0.5f});
    menu->setPosition(size.width / 2, size.height / 2);
    m_pBubble->addChild(menu, 1);
}

// Who decides when it shows

void BubbleAboveArea::bubbleLogic()
{
    if (!m_pDelegate)
        return;
    if (m_pDelegate->isNeedShowBubble())
    {
        // One that shows the same goes on waving, and a tap on it counts.
        if (!m_pBubble || m_shownItem != m_bubbleItem)
            showBubble();
        return;
    }
    // A bubble that is no longer needed stays until the delegate allows its removal. The
    // permission is then taken back, so each one serves for a single removal.
    if (!m_pDelegate->isAbleToRemoveBubble())
        return;
    removeBubble(m_pBubbleParent);
    m_pDelegate->isAbleToRemoveBubble(false);
}

void BubbleAboveArea::enableBubbleFeature(bool on)
{
    // Set the delegate before switching this on: without one bubbleLogic does nothing, so the
    // bubble is taken off the scheduler instead.
    if (on && m_pDelegate)
        BubbleScheduler::getInstance()->addBubble(this);
    else
        BubbleScheduler::getInstance()->removeBubble(this);
}

void BubbleAboveArea::showBubbleSchedule(float delay, bool paused)
{
    BubbleScheduler::getInstance()->BubbleScheduleOnce(this, delay, paused);
}

// Runs while the program's static objects are set up and makes the class known to scripts. Both
// forms of removeBubble share one script name, and engine::overload picks the C++ method by its
// parameters.
static const auto binding = engine::ScriptClass<BubbleAboveArea, engine::Object>("Game", "BubbleAboveArea")
                                .function("createWithLuaHandler", &BubbleAboveArea::createWithLuaHandler, false)
                                .method("showBubble", &BubbleAboveArea::showBubble, 0.0f)
                                .method("showBubbleSchedule", &BubbleAboveArea::showBubbleSchedule)
                                .method("enableBubbleFeature", &BubbleAboveArea::enableBubbleFeature)
                                .method("bubbleLogic", &BubbleAboveArea::bubbleLogic)
                                .method("removeBubble", engine::overload<>(&BubbleAboveArea::removeBubble))
                                .method("removeBubble", engine::overload<Node*>(&BubbleAboveArea::removeBubble))
                                .method("setItemIcon", &BubbleAboveArea::setItemIcon)
                                .method("setIconImage", &BubbleAboveArea::setIconImage)
                                .method("setOpacity", &BubbleAboveArea::setOpacity)
                                .method("setBubbleItem", &BubbleAboveArea::setBubbleItem)
                                .method("getBubbleItem", &BubbleAboveArea::getBubbleItem)
                                .method("setBubbleParent", &BubbleAboveArea::setBubbleParent)
                                .method("getBubbleParent", &BubbleAboveArea::getBubbleParent)
                                .method("setBubbleBG", &BubbleAboveArea::setBubbleBG)
                                .method("getBubbleBG", &BubbleAboveArea::getBubbleBG)
                                .method("setAdjustByDevice", &BubbleAboveArea::setAdjustByDevice)
                                .method("getBubbleBackGround", &BubbleAboveArea::getBubbleBackGround)
                                .method("getItemIcon", &BubbleAboveArea::getItemIcon)
                                .method("getImagePath", &BubbleAboveArea::getImagePath);
