#include "Game/Settings/NewSettingLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Settings/SettingFonts.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;
using engine::Size;

namespace
{
constexpr int toolTag = 220;
constexpr size_t passportLength = 10;

enum Button
{
    Cancel = 0,
    Confirm = 1
};

MenuItemLabelImage* makeButton(const char* caption, int tag, const engine::MenuHandler& handler)
{
    Zentik::CTextureManager& textures = *getApp()->getTextureManager();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(16);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(Zentik::localized(caption), font.fontFile, static_cast<float>(font.size),
                                   textures.spriteWithFrameNameSafe("button_blue3.png"), nullptr, handler);
    button->setTag(tag);
    return button;
}
}

bool NewSettingLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void NewSettingLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    Node* const version = m_nodes.get("versionNode");
    if (!version || !containsTouchLocation(touch, version))
        return;
    if (m_versionScale == 0)
        m_versionScale = version->getScale();
    const float scale = m_versionScale;
    version->stopAllActions();
    version->setScale(scale);
    if (!GlobalData::instance()->getConfigData()->getCSEnabled())
        return;
    version->runAction(engine::Sequence::create({engine::ScaleTo::create(0.12f, 0.8f * scale, 0.9f * scale),
                                                 engine::ScaleTo::create(0.12f, 1.1f * scale, 1.05f * scale),
                                                 engine::ScaleTo::create(0.09f, scale)}));
    showCSPanel();
}

void NewSettingLayer::showCSPanel()
{
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene || m_supportTool)
        return;
    auto* const tool = engine::make<engine::Layer>();
    const Size size = tool->getContentSize();
    tool->addChild(MaskLayer::create(), -1);

    engine::Sprite* const panel = getApp()->getTextureManager()->spriteWithFileNameSafe("panel_message.png");
    panel->setScaleX(0.6f * size.width / panel->getContentSize().width);
    panel->setScaleY(0.25f * size.height / panel->getContentSize().height);
    panel->setPosition(size.width / 2, size.height / 2);
    tool->addChild(panel);

    const CFontManager::fontConfig font = withSize(CFontManager::shareFontManager()->getButtonFont(20), 20);
    CursorTextField* const field = CursorTextField::textFieldWithPlaceHolder(
        "Passport ID", Size(0.4f * size.width, 0.2f * size.height), font.fontFile, static_cast<float>(font.size),
        passportLength, 0, false);
    field->setPosition(0.5f * size.width, 0.55f * size.height);
    tool->addChild(field);
    m_passportField = field;

    const float distance = getApp()->getGraphicsContext()->adjustedScale(40);
    const engine::MenuHandler handler{this, &NewSettingLayer::onCSMenuPressed};
    MenuItemLabelImage* const cancel = makeButton("cancel", Cancel, handler);
    cancel->setPosition(0.5f * size.width - distance, 0.45f * size.height);
    MenuItemLabelImage* const confirm = makeButton("OK", Confirm, handler);
    confirm->setPosition(0.5f * size.width + distance, 0.45f * size.height);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(cancel);
    menu->addChild(confirm);
    tool->addChild(menu);
    scene->addChild(tool, 10, toolTag);
    m_supportTool = tool;
}

void NewSettingLayer::onCSMenuPressed(engine::Object* sender)
{
    const auto* const button = dynamic_cast<const Node*>(sender);
    if (!button || !m_supportTool)
        return;
    playClick();
    const engine::Ref<engine::Layer> tool(m_supportTool.get());
    const std::string passport = m_passportField ? m_passportField->getInput() : "";
    if (button->getTag() == Confirm)
    {
        if (passport.empty() || passport.find(' ') != std::string::npos)
        {
            // The hint shows in an empty field only.
            m_passportField->setText("");
            m_passportField->setPlaceHolder("Invalid! Try again ...");
            return;
        }
        GlobalData* const data = GlobalData::instance();
        data->setPassportId(passport.c_str());
        data->setCSOwner(data->getPlayerData()->getUid());
        getApp()->startNormalLoadWithNewAccount();
    }
    tool->removeFromParent();
    m_supportTool = nullptr;
    unloadTexture("panel_message.png");
}
