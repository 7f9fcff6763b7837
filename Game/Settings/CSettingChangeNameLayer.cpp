#include "Game/Settings/CSettingChangeNameLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Settings/SettingFonts.h"
#include "Game/Settings/SignListCell.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/NewCursorTextFiled.h"
#include "Game/UI/Widget/Pieces.h"

#include <string_view>

using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
enum Tag
{
    SignPanel = 1,
    SignMenu = 2,
    CloseButton = 3,
    TableArea = 4,
    Template = 5,
    HintArea = 11,
    Hint = 12,
    NamePanel = 31,
    SignArea = 32,
    NameMenu = 33,
    OkButton = 34,
    TextArea = 35
};

constexpr unsigned signCount = 7;
}

CSettingChangeNameLayer* CSettingChangeNameLayer::create()
{
    return engine::make<CSettingChangeNameLayer>();
}

CSettingChangeNameLayer::CSettingChangeNameLayer()
{
    VipManager::instance()->farmSignChanged.connect(this, &CSettingChangeNameLayer::onFarmSignChanged);
}

CSettingChangeNameLayer::~CSettingChangeNameLayer()
{
    unloadTextureSheet("Guide.plist");
    unloadTexture("Guide");
    unloadTextureSheet("neighbour.plist");
}

bool CSettingChangeNameLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    for (const char* const sheet : {"Guide.plist", "neighbour.plist", "ExpandUI.plist"})
        loadTextureSheet(sheet);
    MaskLayer* const mask = MaskLayer::node({0, 0, 0, 128});
    addChild(mask, -1);
    setMask(mask);
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("VIP_sign.ccbi", this, &animations, true);
    if (!root || !animations)
        return false;
    m_animations = animations;
    animations->setDelegate(this);
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    if (Node* const panel = root->childByTag(NamePanel))
        initNamePanel(*panel);
    if (Node* const panel = root->childByTag(SignPanel))
        initSignPanel(*panel);
    return true;
}

void CSettingChangeNameLayer::initNamePanel(Node& panel)
{
    m_signArea = panel.childByTag(SignArea);
    if (m_signArea)
    {
        const Size& size = m_signArea->getContentSize();
        onFarmSignChanged(VipManager::instance()->getSelFarmSignId());
        engine::Sprite* const sheep = makeSprite("image_panel_sheep1.png");
        sheep->setPosition(-0.05f * size.width, 0.4f * size.height);
        m_signArea->addChild(sheep, 1);
    }
    if (Node* const area = panel.childByTag(TextArea))
    {
        const CFontManager::fontConfig font = withSize(CFontManager::shareFontManager()->getItemNameFont(16), 16);
        const Size size = area->getContentSize() * 0.9f;
        NewCursorTextFiled* const field =
            NewCursorTextFiled::textFieldWithPlaceHolder(localized("guide_naming_text_input_hint"), size, font.fontFile,
                                                         static_cast<float>(font.size), maxNameLength, 0, false);
        field->setColor(font.color);
        field->setExtraDelegate(this);
        field->setStringRestrainSize(size);
        field->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
        area->addChild(field, 1);
        const std::string name = GlobalData::instance()->getPlayerData()->getName();
        field->setText(name.empty() ? localized("guide_default_name") : name);
        if (name.empty())
            field->selectText();
        m_field = field;
    }
    m_nameMenu = dynamic_cast<engine::Menu*>(panel.childByTag(NameMenu));
    auto* const ok = m_nameMenu ? dynamic_cast<engine::MenuItemSprite*>(m_nameMenu->childByTag(OkButton)) : nullptr;
    if (!ok)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(16);
    menuItemAddFontAndSelected("OK", font.fontFile, font.size, ok, true, true);
    ok->setTarget({this, &CSettingChangeNameLayer::onMenuPressed});
    ok->setPosition(ok->getPosition() - engine::Point(getApp()->getGraphicsContext()->adjustedX(15), 0));
}

void CSettingChangeNameLayer::initSignPanel(Node& panel)
{
    if (auto* const menu = dynamic_cast<engine::Menu*>(panel.childByTag(SignMenu)))
    {
        if (auto* const close = dynamic_cast<engine::MenuItem*>(menu->childByTag(CloseButton)))
            close->setTarget({this, &CSettingChangeNameLayer::onCloseSCPanel});
    }
    SignListCell::setTemplateCell(panel.childByTag(Template));
    panel.removeChildByTag(Template);
    if (Node* const area = panel.childByTag(TableArea))
    {
        auto* const table = engine::TableView::create(this, area->getContentSize());
        table->setDirection(engine::ScrollDirection::Horizontal);
        table->setTouchPriority(0, true);
        area->addChild(table);
        table->reloadData();
    }
    if (Node* const area = panel.childByTag(HintArea))
        GameUtil::adjustLabelToNodeWidth(area, dynamic_cast<engine::Label*>(area->childByTag(Hint)), 0);
}

// The signs

Size CSettingChangeNameLayer::cellSizeForTable(engine::TableView*)
{
    const Size size = SignListCell::getTemplateCellSize();
    return {1.1f * size.width, size.height};
}

unsigned CSettingChangeNameLayer::numberOfCellsInTableView(engine::TableView*)
{
    return signCount;
}

engine::TableViewCell* CSettingChangeNameLayer::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    VipManager* const vip = VipManager::instance();
    const int id = static_cast<int>(index);
    const bool isChosen = id == vip->getSelFarmSignId();
    const int unlockLevel = id > 0 ? vip->getFarmSignUnlockLevel(id) : 0; // the plain one is everybody's
    auto* const cell = dynamic_cast<SignListCell*>(table->dequeueCell());
    if (!cell)
        return SignListCell::create(this, id, isChosen, unlockLevel, vip->getCurrLevel());
    cell->init(this, id, isChosen, unlockLevel, vip->getCurrLevel());
    return cell;
}

void CSettingChangeNameLayer::onFarmSignChanged(int signId)
{
    if (!m_signArea)
        return;
    if (m_sign)
        m_sign->removeFromParent();
    engine::Sprite* const sign = makeSprite(VipManager::instance()->getSignImagePath(signId).c_str());
    sign->setPosition(m_signArea->getContentSize().width / 2, m_signArea->getContentSize().height / 2);
    m_signArea->addChild(sign);
    m_sign = sign;
}

// Coming and going

void CSettingChangeNameLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->sigProfanity.connect(this, &CSettingChangeNameLayer::onProfanity);
    willShow();
}

void CSettingChangeNameLayer::onExit()
{
    getApp()->getEventCenter()->sigProfanity.disconnect(this);
    if (m_field)
        m_field->closeIME();
    if (m_animations)
        m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void CSettingChangeNameLayer::willShow()
{
    m_animations->runAnimationsForSequenceNamed("open");
}

void CSettingChangeNameLayer::willClose(float)
{
    m_animations->runAnimationsForSequenceNamed("close");
}

void CSettingChangeNameLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "close")
        close();
}

void CSettingChangeNameLayer::close()
{
    removeFromParent();
}

bool CSettingChangeNameLayer::respondToBackBtn()
{
    checkToExit();
    return true;
}

void CSettingChangeNameLayer::onMenuPressed(engine::Object* sender)
{
    if (const auto* const button = dynamic_cast<const Node*>(sender); button && button->getTag() == OkButton)
        checkToExit();
}

void CSettingChangeNameLayer::onCloseSCPanel(engine::Object*)
{
    if (m_field)
        m_field->closeIME();
    willClose();
}

static const auto binding = engine::ScriptClass<CSettingChangeNameLayer, CBaseLayer>("Game", "CSettingChangeNameLayer")
                                .function("create", &CSettingChangeNameLayer::create);
