/*
 * Shows the goods the airships brought and collects them with one button. Goods whose icon is at
 * hand are drawn at once; the others get a waiting animation and an entry in m_waiting, until the
 * event centre reports the picture. The button has the station collect, then plays the closing
 * sequence, and its end takes the panel off the node queue and tells the station. Layout nodes are
 * looked up by name in m_nodes, which is filled while the layout loads.
 */
#include "Game/Objects/OuterMap/AirShipCollectPanel.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Objects/OuterMap/AirShipTrigger.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <cmath>
#include <cstdlib>
#include <string_view>
#include <utility>

using engine::Point;
using engine::Size;

namespace
{
constexpr int columns = 4;

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}
}

AirShipCollectPanel* AirShipCollectPanel::create()
{
    return engine::make<AirShipCollectPanel>();
}

AirShipCollectPanel::~AirShipCollectPanel()
{
    // The panel is the delegate of a manager that may outlive it.
    if (m_animations)
        m_animations->setDelegate(nullptr);
}

bool AirShipCollectPanel::init()
{
    constexpr int buttonSize = 13;
    constexpr int titleSize = 28;
    getApp()->getTextureManager()->loadTextureSheet("Airship.plist");
    if (!addPanelLayout(*this, "Airship2_0.ccbi", m_animations))
        return false;
    m_animations->setDelegate(this);
    if (auto* const button = m_nodes.get<engine::MenuItemSprite>("mMenuOK"))
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(buttonSize);
        menuItemAddFontAndSelected("sf_airship_collect_button", font.fontFile, font.size, button, true, true);
    }
    if (engine::Node* const title = m_nodes.get("mLabelTitle"))
    {
        const CFontManager::fontConfig font = fonts().getPanelTitleFont(titleSize, false);
        const Size& size = title->getContentSize();
        addCaption(title, Zentik::localized("sf_airship_collect_title"), {font.fontFile, font.size, {255, 255, 255}},
                   {size.width / 2, size.height / 2}, size.width);
    }
    return true;
}

void AirShipCollectPanel::setDelegate(AirShipTrigger* station)
{
    m_station = station;
}

void AirShipCollectPanel::onEnter()
{
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    Node::onEnter();
    // Connected only between entering and leaving, so that a finished download does not call a
    // panel that is off the scene.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &AirShipCollectPanel::internetImageReady);
}

void AirShipCollectPanel::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Node::onExit();
}

// The goods

Point AirShipCollectPanel::getPlace(int index) const
{
    // Callers check first that this area exists. Rows count from the top: in an area of 400 by 200
    // a cell is 100 by 100, so index 0 lies at (50, 150) and index 5 at (150, 50). Two rows fit,
    // which makes 0 to 7 the indexes inside the area.
    const Size& size = m_nodes.get("mLayerProducts")->getContentSize();
    const int width = static_cast<int>(size.width / columns);
    const int height = static_cast<int>(size.height / 2);
    return {static_cast<float>(width / 2 + width * (index % columns)),
            size.height - static_cast<float>(height * (index / columns)) - static_cast<float>(height) / 2};
}

void AirShipCollectPanel::setDisplayShipData(const std::vector<shipData>& ships)
{
    engine::Node* const area = m_nodes.get("mLayerProducts");
    if (!area)
        return;
    area->removeAllChildren();
    m_waiting.clear();
    // Stored before the loop, because addItemIcon reads the count from here, also when a picture
    // arrives later.
    m_ships = ships;
    for (int i = 0; i < static_cast<int>(m_ships.size()); ++i)
    {
        const int item = m_ships[static_cast<size_t>(i)].itemId;
        if (const char* const icon = getApp()->getResourceManager()->loadResourceForItemIcon(item, true, "item", 3))
        {
            addItemIcon(i, icon);
            continue;
        }
        const Point place = getPlace(i);
        const float scale =
            std::trunc(area->getContentSize().width / 5) / getApp()->getGraphicsContext()->adjustedScale(65);
        // The index serves as the tag by which addItemIcon takes the animation away again.
        FX::addWaittingAnimation(area, place.x, place.y, scale, 0, i);
        m_waiting.emplace(item, i);
    }
}

void AirShipCollectPanel::addItemIcon(int index, const std::string& path)
{
    engine::Node* const area = m_nodes.get("mLayerProducts");
    engine::Sprite* const icon = engine::Sprite::create(path);
    if (!area || !icon)
        return;
    const Size& picture = icon->getContentSize();
    // Fits the height to a fifth of the area's width. With a width of 400 that is 80, so a picture
    // 100 high gets 0.8. One more than twice as wide as high, such as 250 by 100, shrinks further
    // to 0.64.
    const float scale = std::trunc(area->getContentSize().width / 5) / picture.height;
    const Point place = getPlace(index);
    icon->setScale(picture.width > 2 * picture.height ? 0.8f * scale : scale);
    icon->setPosition(place);
    FX::delWaittingAnimation(area, index);
    area->addChild(icon);

    const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    auto* const count = engine::Label::create(std::to_string(m_ships[static_cast<size_t>(index)].itemCount),
                                              font.fontFile, static_cast<float>(font.size));
    const float rowHeight = std::trunc(area->getContentSize().height / 2);
    count->setColor({0, 102, 0});
    // With rows 100 high the count sits 40 below the middle of the icon, 10 above the lower edge
    // of the row.
    count->setPosition(place.x, place.y - 0.4f * rowHeight);
    area->addChild(count);
}

/// Several ships may carry the same goods.
void AirShipCollectPanel::internetImageReady(const char* path, const char* id, const char*)
{
    const int item = std::atoi(id);
    // If ships 0 and 3 both wait for item 17, one download fills both places. The entries go only
    // after the loop, which still walks over them. An item nobody waits for gives an empty range.
    const auto [first, last] = m_waiting.equal_range(item);
    for (auto ship = first; ship != last; ++ship)
        addItemIcon(ship->second, path);
    m_waiting.erase(item);
}

// The button

void AirShipCollectPanel::onButtonClicked(engine::Object*)
{
    // Further clicks during the closing sequence are ignored, so the goods are collected once.
    if (std::exchange(m_isClicked, true))
        return;
    playClick();
    if (m_station)
        m_station->collectAllProducts();
    m_animations->runAnimationsForSequenceNamed("close");
}

void AirShipCollectPanel::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "close")
        closePanel();
}

void AirShipCollectPanel::closePanel()
{
    // Leaving the queue may drop the last reference to the panel, yet m_station is still read
    // afterwards.
    const engine::Ref<AirShipCollectPanel> keep(this);
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    if (m_station)
        m_station->closeCollectPanel();
}

bool AirShipCollectPanel::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler AirShipCollectPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    // The selector's name is not looked at: each menu item of the layout gets the same handler.
    return {this, &AirShipCollectPanel::onButtonClicked};
}

engine::ControlHandler AirShipCollectPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}
