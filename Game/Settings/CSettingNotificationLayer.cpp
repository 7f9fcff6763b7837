#include "Game/Settings/CSettingNotificationLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CCheckBox.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Settings/SettingSwitches.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
CFontManager::fontConfig getRowFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(true);
}

Label* makeLabel(const std::string& text, float size, const engine::Color3B& color)
{
    Label* const label = Label::create(text, getRowFont().fontFile, size);
    label->setColor(color);
    return label;
}

/// Null when there is none.
Node* getChild(const Node* node, int index)
{
    return node && node->getChildCount() > index ? dynamic_cast<Node*>(node->getChildren()->objectAtIndex(index))
                                                 : nullptr;
}

void addRowText(Node& row, const std::string& text, float size, const engine::Color3B& color)
{
    Label* const label = makeLabel(text, size, color);
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0, row.getContentSize().height / 2);
    row.addChild(label);
}
}

CSettingNotificationLayer* CSettingNotificationLayer::create(Node* container)
{
    return engine::make<CSettingNotificationLayer>(container);
}

CSettingNotificationLayer::~CSettingNotificationLayer()
{
    if (!m_willReload)
        return;
    QMGameStateController::instance()->cancelCallback(this);
    // Another load or the log-in may have taken the farm's place, and the panel with it.
    if (GameScene::sharedInstance()->isOnStage() && !getApp()->isOnLoading())
        getApp()->startLightLoad(false);
}

bool CSettingNotificationLayer::init(Node* container)
{
    if (!CBaseLayer::init())
        return false;
    m_list = container;
    setKeyBack(!container); // as a part of a window it leaves the back key to that
    if (!container && !initWindow())
        return false;
    initList();
    return true;
}

bool CSettingNotificationLayer::initWindow()
{
    addChild(MaskLayer::create(), -1);
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("SettingNotification.ccbi", this, nullptr, true);
    Node* const panel = getChild(root, 0);
    Node* const list = getChild(panel, 1);
    if (!list)
        return false;
    m_list = list;
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(16);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(localized("OK"), font.fontFile, static_cast<float>(font.size),
                                   getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green1.png"), nullptr,
                                   engine::MenuHandler(this, &CSettingNotificationLayer::onMenuPressed));
    const Size& size = m_list->getContentSize();
    button->setTag(0);
    button->setPosition(0.5f * size.width, -0.04f * size.height);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(button);
    m_list->addChild(menu);
    return true;
}

bool CSettingNotificationLayer::isSwitchOpen(const std::string& textKey)
{
    const GlobalData* const data = GlobalData::instance();
    const PlayerData* const player = data->getPlayerData();
    if (textKey == "setting_nofification_halloween")
        return data->getHalloweenThemeEnabled() && (!player || player->getLevel() >= 6);
    if (textKey == "setting_ballon_ad_show")
    {
        const VipData* const vip = player ? player->getVipData() : nullptr;
        return (vip ? vip->getVipLevel() : 0) >= AdCenter::instance()->getAdContext()->getVipSettingSwitchLevel();
    }
    return true;
}

void CSettingNotificationLayer::initList()
{
    const Size view = m_list->getContentSize();
    const auto height = static_cast<float>(static_cast<int>(getApp()->getGraphicsContext()->adjustedY(30)));
    auto* const list = engine::ScrollView::create(0, true);
    list->setViewSize(view);
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setPosition(getApp()->getGraphicsContext()->adjustedScale(5), 0);
    list->setDelegate(this);
    list->setHorizontalIndicator(false);
    list->setupIndicators(true, {255, 251, 229, 200});
    m_list->addChild(list);

    const std::span<const SettingSwitch> switches = getSettingSwitches();
    const auto shown = std::count_if(switches.begin(), switches.end(),
                                     [this](const SettingSwitch& row) { return isSwitchOpen(row.text); });
    list->setContentSize({view.width, static_cast<float>(shown) * height});
    float y = static_cast<float>(shown) * height;
    for (size_t i = 0; i < switches.size(); ++i)
    {
        const SettingSwitch& row = switches[i];
        if (!isSwitchOpen(row.text))
            continue;
        y -= height;
        auto* const cell = engine::make<engine::Layer>();
        cell->setContentSize({view.width, height});
        cell->setPosition(0, y);
        if (row.isOn)
            addSwitchToCell(cell, localized(row.text), static_cast<int>(i), row.isOn());
        else
            addGroupHeader(cell, localized(row.text), i != 0);
        list->addChild(cell);
    }
    list->setContentOffset(list->getMinContainerOffset());
}

void CSettingNotificationLayer::addSwitchToCell(engine::Layer* cell, const std::string& text, int tag, bool on)
{
    const auto size = static_cast<float>(getRowFont().size);
    addRowText(*cell, text, size, {204, 102, 51});
    const engine::Color3B white{255, 255, 255};
    auto* const box = engine::autoreleased(
        new CCheckBox("setting_buttonop_back.png", "setting_buttoncl_back.png", "setting_button_cri.png", this,
                      {this, &CSettingNotificationLayer::onMenuPressed}, on,
                      makeLabel(localized("switch_on"), size, white), makeLabel(localized("switch_off"), size, white)));
    box->setScale(0.7f);
    box->setPosition(0.87f * cell->getContentSize().width, 0.5f * cell->getContentSize().height);
    cell->addChild(box, 0, tag);
}

void CSettingNotificationLayer::addGroupHeader(engine::Layer* cell, const std::string& text, bool withLine)
{
    const Size& size = cell->getContentSize();
    if (withLine)
    {
        engine::Sprite* const line = getApp()->getTextureManager()->spriteWithFrameNameSafe("setting_image_line.png");
        line->setPosition(0.45f * size.width, 0.95f * size.height);
        cell->addChild(line);
    }
    addRowText(*cell, text, 30, {153, 51, 0});
}

void CSettingNotificationLayer::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
}

void CSettingNotificationLayer::close()
{
    engine::UserDefaults::instance()->flush();
    CBaseLayer::close();
}
