/*
 * Prices, draws and carries out the paid speed-up of the object that the panel stands for.
 * addSpeedUpButton needs the progress bar and its view to exist already, since it moves the bar
 * into the button's menu. A tap works out the product and the price, then either puts up an alert,
 * whose answer comes back through clickedButtonAtIndex, or saves the action, takes the OP,
 * finishes the work and refreshes the panel.
 */
#include "Game/Objects/Popups/AreaBaseStatusUI.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/Particles/StarDustContainer.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <cstdlib>

using engine::Point;

namespace
{
constexpr int notEnoughAlert = 9999;
// A maker whose tray holds this many products, or more, can't be sped up.
constexpr int fullTray = 3;
constexpr int barTag = 16;
constexpr int buttonTag = 17;
constexpr int menuTag = 18;

/// What a collectable puts into the barn; 0 when it gives something else.
int collectedItem(const AreaData* record)
{
    // Only these two types carry an item id in their content; for the others 0 makes a tap do
    // nothing.
    const std::string type = record->getCollectType();
    return type == "barn" || type == "gift" ? record->getCollectContent() : 0;
}
}

// The price

int AreaBaseStatusUI::getSpeedupCount()
{
    // Both ends of the free range count: with a range of 5 to 8, levels 5 and 8 pay 0, while level
    // 9 pays the object's own price.
    const GlobalData* const data = GlobalData::instance();
    const int level = data->getPlayerData()->getLevel();
    const bool isFree = level >= data->getOpFreeStartLevel() && level <= data->getOpFreeEndLevel();
    return isFree ? 0 : m_pAreaBase->m_areaData->getSpeedUpCount();
}

engine::Node* AreaBaseStatusUI::getSpeedUpButton() const
{
    return m_pSpeedUpItem;
}

std::string AreaBaseStatusUI::getSpeedUpCaption()
{
    // A price of 5 shows as "5"; a free speed-up shows a localized word instead of a 0.
    const int price = getSpeedupCount();
    return price > 0 ? std::to_string(price) : Zentik::localized("loc_try");
}

// The button, at the right end of the bar. Both belong to one menu, which keeps touches on them.

void AreaBaseStatusUI::addSpeedUpButton()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(getSpeedUpCaption().c_str(), font.fontFile, static_cast<float>(font.size),
                                   getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_quicken.png"),
                                   nullptr, nullptr, {this, &AreaBaseStatusUI::lightningTapped});
    // Without a button the bar stays where it was in the progress view.
    if (!button)
        return;
    button->setTextColor(font.color);
    if (engine::Label* const label = button->getLabel())
        label->setPositionX(label->getPositionX() + getApp()->getGraphicsContext()->adjustedX(6));
    button->setMethodOwner(this);
    button->setSelectedMethod(&AreaBaseStatusUI::lightningSel);
    button->setUnselectedMethod(&AreaBaseStatusUI::lightningUnsel);
    m_pSpeedUpItem = button;

    // The member is only a weak pointer, so this reference keeps the bar alive between leaving its
    // old parent and joining the menu.
    const engine::Ref<engine::MenuItemSprite> bar(m_pProgressBar.get());
    const Point place = bar->getPosition();
    // The menu's origin becomes the button's centre. With a bar 100 wide and a button 40 wide,
    // halves is 70: the menu goes 70 to the right of the bar's centre and the bar to -70 inside
    // it, so the bar doesn't move and the two touch edge to edge.
    const float halves = (bar->getContentSize().width + button->getContentSize().width) / 2;
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(place + Point(halves, 0));
    menu->addChild(button, 1, buttonTag);
    m_pProgressView->addChild(menu, 0, menuTag);
    bar->removeFromParent(false);
    bar->setPosition(-halves, 0);
    menu->addChild(bar, 0, barTag);
}

void AreaBaseStatusUI::lightningSel(void*)
{
    setBarColor({150, 150, 150});
}

void AreaBaseStatusUI::lightningUnsel(void*)
{
    setBarColor({255, 255, 255});
}

void AreaBaseStatusUI::setBarColor(const engine::Color3B& color)
{
    // The bar and its three parts are weak pointers that may be empty, so each is tested before it
    // is coloured.
    if (m_pProgressBar)
        m_pProgressBar->setColor(color);
    for (const auto& part : {m_pBarLeft, m_pBarMiddle, m_pBarRight})
        if (part)
            part->setColor(color);
}

// A tap on it

int AreaBaseStatusUI::getSpeedUpProduct()
{
    const AreaData* const record = m_pAreaBase->m_areaData;
    const bool isCollectable = record->getAreaType() == AreaTypeCollectable;
    int product = 0;
    if (auto* const machine = dynamic_cast<NewMachine*>(m_pAreaBase.get()))
    {
        // A machine that isn't ready for work counts as having nothing to finish, even if it is a
        // collectable.
        if (!machine->getIsReadyForWork())
            return 0;
        product = machine->getWorkingProductID();
    }
    else if (auto* const maker = dynamic_cast<MakerUI*>(m_pAreaBase.get()))
    {
        const MachineOutput* const tray = maker->getMachineOutput();
        // A maker needs room on its tray and at least one input left.
        if ((tray && tray->getCurrentProductNum() >= fullTray) || maker->getAvailableInputNum() < 1)
            return 0;
        product = std::atoi(maker->getCurrentOutputId().c_str());
    }
    else if (!dynamic_cast<Ornament*>(m_pAreaBase.get()))
        return 0;
    // An ornament gets here with 0, so it can be sped up only as a collectable that gives an item.
    // A machine or maker with a product of its own keeps that id.
    return product < 1 && isCollectable ? collectedItem(record) : product;
}

void AreaBaseStatusUI::lightningTapped(engine::Object*)
{
    // Both references last until the end of the method, because the panel and the object are still
    // used after the work is finished, which might release them.
    const engine::Ref<AreaBaseStatusUI> keep(this);
    const engine::Ref<AreaBase> object = m_pAreaBase;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // Read before the work is finished, since the event sent further down names this product.
    const int product = getSpeedUpProduct();
    const int price = getSpeedupCount();
    if (product < 1)
        return;
    // Having exactly the price is enough: 5 OP pays for 5, and a free speed-up passes with 0 OP.
    if (player->getOP() < price)
    {
        QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized("NOT_ENOUGH_OP"), this,
                                                           Zentik::localized("OK"), Zentik::localized("cancel"));
        alert->showIcon(IconType_OP);
        // The tag given here is how clickedButtonAtIndex recognises this alert.
        if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
            hud->addChild(alert, 10, notEnoughAlert);
        return;
    }

    getApp()->getAudioService()->playEffect("fast_production_sound_effect.mp3");
    auto* const ornament = dynamic_cast<Ornament*>(object.get());
    engine::Dictionary* parameters = nullptr;
    if (ornament)
    {
        parameters = engine::Dictionary::create();
        parameters->setObject(engine::String::create(std::to_string(price)), "op_count");
    }
    // Saved before the OP is taken and the object changes, so the call gets the object's data as
    // it stood at the tap. Only an ornament sends the price along; the others pass null
    // parameters.
    QMGameStateController::instance()->saveAction(object->m_areaData, "quickFinishItem", "quick_finish_producing",
                                                  parameters, 0, 1, true);
    player->deductOP(price, false);
    getApp()->getEventCenter()->sigGameEvent(QMEvent("quick_finish_producing", std::to_string(product)));
    // The classes are tried in the same order as in getSpeedUpProduct, so the work that ends is
    // the work whose product was announced.
    if (auto* const machine = dynamic_cast<NewMachine*>(object.get()))
        machine->quickFinishWorking();
    else if (auto* const maker = dynamic_cast<MakerUI*>(object.get()))
        maker->performLightning();
    else if (ornament)
        ornament->quickCollectItems();
    showStarDust();
    if (object->isBlinking())
        object->blink(true);
    updateStatusUI();
}

void AreaBaseStatusUI::showStarDust()
{
    GameMap* const map = mapOf(m_pAreaBase);
    if (!map)
        return;
    auto* const dust = engine::autoreleased(new StarDustContainer);
    dust->setVertices(m_pAreaBase->getVertex(0), m_pAreaBase->getVertex(1), m_pAreaBase->getVertex(2),
                      m_pAreaBase->getVertex(3));
    // Corner 3 comes before corner 2, which makes the lines a closed loop, 0-1-3-2-0, around the
    // object.
    constexpr int edges[][2] = {{0, 1}, {1, 3}, {3, 2}, {2, 0}};
    for (const auto& [from, to] : edges)
        dust->setLineState(from, to, true);
    // The dust is a child of the map and not of the object, so the object's origin is converted
    // through world space.
    dust->setPosition(map->convertToNodeSpace(m_pAreaBase->convertToWorldSpace({})));
    dust->onAnimationEnter();
    map->addChild(dust, mapEffectZOrder, -1);
}

void AreaBaseStatusUI::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Other windows and other buttons are ignored, so cancelling leaves everything as it was.
    if (window && window->getTag() == notEnoughAlert && index == AlertButtonOk)
        openOpStore();
}

void AreaBaseStatusUI::openOpStore()
{
    if (GlobalData::instance()->isMyFarm())
        showSupplies("operations");
}
