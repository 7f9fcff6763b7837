/*
 * Runs the panel for adding neighbours: it builds itself from a layout, fills a menu with one item
 * for each way that may be offered, and places the farm id page in the content area. An item's tag
 * is its method number and the close button has a tag of its own, so onMenuPressed tells them
 * apart by tag. Showing the page goes with the animation anim2, whose end makes the page refresh
 * its positions. init must succeed before the panel enters the scene, because onEnter and onExit
 * use the animation manager unchecked.
 */
#include "Game/Players/Neighbours/Adding/AddNeighborLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/Adding/AddNeighborMethod.h"
#include "Game/Players/Neighbours/Adding/CommunityNeighborsLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Platform/IApplication.h"

#include <algorithm>
#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
// Tags in neighbor1.ccbi. The methods and content areas sit under the root, the menus inside those
// areas, and the arrow inside the content area.
enum Area : int
{
    AreaMethods = 1,
    AreaContent = 2,
    AreaMenu = 102, ///< in both
    AreaArrow = 202
};
constexpr int closeButton = 103;
constexpr int pageTag = 1001;

void track(const char* event)
{
    getApp()->getTrackingService()->fire(event, 1);
}

/// The player's farm id and where to find the game, put into a message to a friend.
std::string getInvitation(const char* key)
{
    // The link goes in first and the display id second; a text that refers to its values by
    // position depends on this order.
    engine::Array* const values = engine::Array::create();
    values->addObject(engine::String::create(GlobalData::instance()->getConfigData()->getFeedLink()));
    values->addObject(engine::String::create(GlobalData::instance()->getPlayerData()->getDisplayId()));
    return getApp()->getLocalizationManager()->getStringWithList(key, values);
}

void showTip(const char* key)
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key)))
        engine::Director::instance()->getRunningScene()->addChild(tip);
}
}

AddNeighborLayer* AddNeighborLayer::create()
{
    return engine::make<AddNeighborLayer>();
}

AddNeighborLayer::AddNeighborLayer() = default;
AddNeighborLayer::~AddNeighborLayer() = default;

bool AddNeighborLayer::init()
{
    if (!CPanel::init())
        return false;
    addMask();
    for (const char* const sheet : {"neighbourAddDock.plist", "menu.plist", "panelui.plist"})
        loadTextureSheet(sheet);
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("neighbor1.ccbi", this, &animations, true);
    // The animation manager is required as much as the layout, since playAnim uses it without a
    // check.
    if (!root || !animations)
        return false;
    m_animations = animations;
    const Size window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);

    // Hooks up the close button of an area's menu and returns the menu, or null when the area or
    // its menu is missing. A menu without a close button is still returned.
    const auto findMenu = [this](Node* area)
    {
        auto* const menu = area ? dynamic_cast<engine::Menu*>(area->childByTag(AreaMenu)) : nullptr;
        if (auto* const item = menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(closeButton)) : nullptr)
            item->setTarget({this, &AddNeighborLayer::onMenuPressed});
        return menu;
    };
    m_contentHolder = root->childByTag(AreaContent);
    if (engine::Menu* const menu = findMenu(m_contentHolder.get()))
        menu->setVisible(true);
    m_tipArrow = m_contentHolder ? m_contentHolder->childByTag(AreaArrow) : nullptr;
    if (m_tipArrow)
        m_tipArrow->setVisible(false);
    Node* const methods = root->childByTag(AreaMethods);
    m_methodMenu = findMenu(methods);
    if (methods)
        methods->setVisible(false);
    addChild(root);
    // Fails when the method menu is missing, while a missing content area or arrow is tolerated.
    // It has to come before updateTipPos, which looks for the farm id item by its tag.
    if (!initBtns())
        return false;
    updateTipPos(AddNeighborMethodFarmId);
    showByFarmId();
    track("add_neighbor_farmid_tapped");
    return true;
}

bool AddNeighborLayer::initBtns()
{
    if (!m_methodMenu)
        return false;
    const float side = adjusted(45);
    const Size menu = m_methodMenu->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    for (const AddNeighborPlace& place : placeAddNeighborMethods(menu.width))
    {
        engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(place.info->iconFrame);
        engine::MenuItemImage* const item =
            engine::MenuItemImage::create(frame, frame, frame, {this, &AddNeighborLayer::onMenuPressed});
        for (Node* const picture : {item->getNormalImage(), item->getSelectedImage(), item->getDisabledImage()})
            adjustIconSize(picture);
        if (Node* const pressed = item->getSelectedImage())
            pressed->setScale(1.2f * pressed->getScaleX());
        item->setContentSize({side, side});
        item->setPosition(place.x, menu.height - 0.45f * adjusted(60));
        // The tag is what onMenuPressed switches on and what updateTipPos searches for.
        m_methodMenu->addChild(item, 0, static_cast<int>(place.info->method));

        engine::Label* const name =
            engine::Label::create(Zentik::localized(place.info->textKey), font.fontFile, static_cast<float>(font.size));
        name->setColor(font.color);
        name->setPosition(side / 2, -adjusted(8));
        item->addChild(name);
    }
    return true;
}

void AddNeighborLayer::adjustIconSize(Node* icon)
{
    if (!icon)
        return;
    const float side = adjusted(45);
    const Size size = icon->getContentSize();
    icon->setScale(std::min(side / size.width, side / size.height));
    icon->setContentSize({side, side});
}

void AddNeighborLayer::updateTipPos(int method)
{
    const Node* const button = m_methodMenu ? m_methodMenu->childByTag(method) : nullptr;
    if (!button || !m_contentHolder || !m_tipArrow)
        return;
    constexpr float leftmost = 10;
    // Moves the arrow as far from the middle of the content area as the item is from the middle of
    // the menu, but never left of 10. With a menu 400 wide, an item at 50 and content 480 wide,
    // the offset is 150 and the arrow goes to 90; content 300 wide would give 0, so 10 is used.
    const float offset = m_methodMenu->getContentSize().width / 2 - button->getPositionX();
    m_tipArrow->setPosition(std::max(leftmost, m_contentHolder->getContentSize().width / 2 - offset),
                            m_tipArrow->getPositionY());
}

CommunityNeighborsLayer* AddNeighborLayer::getFarmIdPage() const
{
    return m_contentHolder ? dynamic_cast<CommunityNeighborsLayer*>(m_contentHolder->childByTag(pageTag)) : nullptr;
}

void AddNeighborLayer::showByFarmId()
{
    CommunityNeighborsLayer* const page = m_contentHolder ? CommunityNeighborsLayer::create() : nullptr;
    if (!page)
        return;
    // The old page goes only after a new one exists, so a failed create leaves the current page
    // up. The tag then belongs to one page, which getFarmIdPage relies on.
    m_contentHolder->removeChildByTag(pageTag);
    const Size size = m_contentHolder->getContentSize();
    page->setIgnoreAnchor(false);
    page->setAnchorPoint({0.5f, 0.5f});
    page->setPosition(size.width / 2, size.height / 2);
    m_contentHolder->addChild(page, 0, pageTag);
    track("add_neighbor_farmid_tapped");
}

void AddNeighborLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    switch (item ? item->getTag() : 0)
    {
    case AddNeighborMethodFarmId:
        // The new page is in place before anim2 starts, so the end of the animation finds it for
        // refreshPos.
        showByFarmId();
        playAnim("anim2");
        return updateTipPos(AddNeighborMethodFarmId);
    case AddNeighborMethodEmail:
        // A false result brings a tip, and the tracking event is sent either way.
        if (!getApp()->getApplication()->sendEmail(Zentik::localized("neighbor_add_dock_email_title"),
                                                   getInvitation("neighbor_add_dock_email_body_new").c_str(), ""))
            showTip("neighbor_add_dock_email_disable");
        return track("add_neighbor_email_tapped");
    case AddNeighborMethodSMS:
        if (!getApp()->getApplication()->sendSMS(getInvitation("neighbor_add_dock_sms_message_new").c_str()))
            showTip("neighbor_add_dock_sms_disable_android");
        return track("add_neighbor_sms_tapped");
    case closeButton:
        return close();
    default:
        return;
    }
}

// Animations

void AddNeighborLayer::playAnim(const char* name)
{
    m_animations->runAnimationsForSequenceNamed(name);
}

void AddNeighborLayer::completedAnimationSequenceNamed(const char* name)
{
    // The sequence open leads on to anim2. A missing page at the end of anim2 is passed over, as
    // showByFarmId may have failed.
    const std::string_view sequence = name;
    if (sequence == "open")
        playAnim("anim2");
    else if (CommunityNeighborsLayer* const page = sequence == "anim2" ? getFarmIdPage() : nullptr)
        page->refreshPos();
}

void AddNeighborLayer::onEnter()
{
    CPanel::onEnter();
    m_animations->setDelegate(this);
    playAnim("anim2");
}

void AddNeighborLayer::onExit()
{
    // Cleared first, so that the manager reports no finished sequence to a panel that is leaving
    // the scene.
    m_animations->setDelegate(nullptr);
    CPanel::onExit();
}

void AddNeighborLayer::close()
{
    // The scene forgets the panel by this name before the base class closes it.
    GameScene::sharedInstance()->unregisterLayer("AddNeighborLayer");
    CPanel::close();
}

bool AddNeighborLayer::respondToBackBtn()
{
    close();
    return true;
}
