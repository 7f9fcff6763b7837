/*
 * Shows how many operation points a machine's collected items are worth and trades them in on
 * confirmation. init works out the count and the points once and builds the panel with its text
 * and button; menuCallback later trades exactly those stored points. The back button takes the
 * same path as the confirm button, so both ways out make the trade. m_isDone lets that path run
 * only once.
 */
#include "Game/Progress/Collections/CollectOpTradeLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

CollectOpTradeLayer* CollectOpTradeLayer::create(int machineId)
{
    return engine::make<CollectOpTradeLayer>(machineId);
}

CollectOpTradeLayer::~CollectOpTradeLayer()
{
    unloadTextureSheet("facebook_neighbor");
    unloadTextureSheet("Guide");
}

bool CollectOpTradeLayer::init(int machineId)
{
    // The machine leads to its collected item, while the building's name is found under the
    // machine's own id. All lookups come before the base init, so an unknown id fails before
    // anything is built.
    const CollectMachineData* const machine = controllers()->getCollectController()->getCollectMachineData(machineId);
    const StoreData* const item = machine ? GlobalData::instance()->getStoreData(machine->getCollectId()) : nullptr;
    const StoreData* const building = GlobalData::instance()->getStoreData(machineId);
    if (!item || !building || !CBaseLayer::init())
        return false;
    m_machineId = machineId;
    m_count = machine->getCollectionCount();
    // Rounds to the nearest whole point, halves upwards: 7 items at a ratio of 0.5 give 3.5 + 0.5
    // = 4, while 1 item at 0.25 gives 0.75, cut to 0.
    m_op = static_cast<int>(static_cast<float>(m_count) * machine->getOpExchangeRatio() + 0.5f);

    loadTextureSheet("facebook_neighbor.plist");
    loadTextureSheet("Guide.plist");
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // This sprite is only measured, never shown. A picture of 400 by 300 makes a panel of 400 by
    // 270.
    const engine::Size whole = textures->spriteWithFrameNameSafe("noviceguide_5.png")->getContentSize();
    const engine::Size size(whole.width, 0.9f * whole.height);
    engine::NineSliceSprite* const panel = engine::NineSliceSprite::createWithFrameName("allpanel_46.png");
    if (!panel)
        return false;
    panel->setPreferredSize(size);
    panel->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(panel);

    engine::Sprite* const farmer = textures->spriteWithFrameNameSafe("noviceguide_6.png");
    farmer->setPosition(0, size.height / 2);
    panel->addChild(farmer);

    constexpr float textWidth = 0.7f;
    constexpr float lines = 3;
    const std::string text =
        Zentik::getFilledText("collect_machine_end", {building->getName(), item->getName(), std::to_string(m_op)});
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The text is fitted as one long line of three text widths, which the caption's box then
    // wraps. For a panel 400 wide that is 3 * 0.7 * 400 = 840.
    font.size =
        getApp()->getUIContext()->autofitString(text.c_str(), lines * textWidth * size.width, font.fontFile, font.size);
    engine::Label* const label = makeCaption(text, font, {textWidth * size.width, 0.8f * size.height});
    label->setPosition(0.6f * size.width, 0.6f * size.height);
    panel->addChild(label);

    engine::MenuItemSprite* const button =
        engine::MenuItemSprite::create(textures->spriteWithFrameNameSafe("button_green2.png"), nullptr, nullptr,
                                       {this, &CollectOpTradeLayer::menuCallback});
    const CFontManager::fontConfig buttonFont = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected("collect_machine_confirm", buttonFont.fontFile, buttonFont.size, button, true, true);
    button->setPosition(size.width / 2, 0);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    // With the menu at the panel's origin, the button's position counts in panel coordinates.
    menu->setPosition(0, 0);
    panel->addChild(menu);
    return true;
}

bool CollectOpTradeLayer::respondToBackBtn()
{
    // The sender is ignored, so null will do.
    menuCallback(nullptr);
    return true;
}

void CollectOpTradeLayer::menuCallback(engine::Object*)
{
    if (m_isDone)
        return;
    // Set before the trade, so that another tap or back press can't trade the same items again.
    m_isDone = true;
    playClick();
    // With nothing collected the layer just closes. Items worth 0 points after rounding are still
    // traded.
    if (m_count != 0)
        controllers()->getCollectController()->tradeOp(m_machineId, m_op);
    GameScene::sharedInstance()->closeCollectOpTradeLayer();
}
