#include "Game/Settings/CIssueReportLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/SupportTitle.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Library/Platform/CDateTime.h"
#include "Library/Platform/IApplication.h"

using engine::Node;
using Zentik::localized;

namespace
{
constexpr int closeTag = 0;
constexpr int menuTag = 10;
}

CIssueReportLayer* CIssueReportLayer::create()
{
    return engine::make<CIssueReportLayer>();
}

bool CIssueReportLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    Node* const root =
        getApp()->getLayoutManager()->loadCCBLayout("IssueReport.ccb", {this, &CIssueReportLayer::onMenuPressed});
    m_board = root ? dynamic_cast<Node*>(root->getChildren()->first()) : nullptr;
    if (!m_board)
        return false;
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    addSupportTitle(*m_board, localized("setting_issue_title"));
    addMenuItem(localized("setting_issue_type_purchase"), {0.5f, 0.78f}, 1);
    addMenuItem(localized("setting_issue_type_connection"), {0.5f, 0.58f}, 2);
    addMenuItem(localized("setting_issue_type_general"), {0.5f, 0.38f}, 3);
    addMenuItem(localized("setting_issue_type_feedback"), {0.5f, 0.18f}, 4);
    return true;
}

void CIssueReportLayer::addMenuItem(const std::string& text, const engine::Point& part, int tag)
{
    Node* const menu = m_board->childByTag(menuTag);
    if (!menu)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(16);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(text.c_str(), font.fontFile, static_cast<float>(font.size),
                                   getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green4.png"), nullptr,
                                   engine::MenuHandler(this, &CIssueReportLayer::onMenuPressed));
    const engine::Size& size = m_board->getContentSize();
    button->setPosition(part.x * size.width, part.y * size.height);
    menu->addChild(button, 0, tag);
}

void CIssueReportLayer::buildEmailBody(std::string& body, const std::string& category)
{
    std::string model;
    std::string system;
    QMUtils::getDeviceModel(model);
    QMUtils::getDeviceVersion(system);
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const std::string lines[] = {localized("setting_issue_email_hint") + std::string(" "),
                                 "",
                                 "- DO NOT DELETE --",
                                 "",
                                 std::string("UTC TIME: ") + getApp()->getDateTime()->getUTCNow(),
                                 "Game:Meadowrun tidewell",
                                 "Version: " + getApp()->getAppContext()->getAppVersion(),
                                 "sns id:" + player->getUid(),
                                 "farm id:" + player->getDisplayId(),
                                 "Category:" + category,
                                 std::string("Language:") + getApp()->getLocalizationManager()->getCurrentLanguage(),
                                 "Device type:" + model,
                                 "OS version:" + system};
    body.clear();
    for (const std::string& line : lines)
        body += line + "\n";
}

void CIssueReportLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const node = dynamic_cast<const Node*>(sender);
    if (node && node->getTag() == closeTag)
        return GameScene::sharedInstance()->closeCIssueReportLayer();
    const auto* const button = dynamic_cast<const MenuItemLabelImage*>(sender);
    if (!button || !button->getLabel())
        return;
    const std::string category = button->getLabel()->getString();
    std::string body;
    buildEmailBody(body, category);
    const std::string subject = "Meadowrun feedback (" + category + ")";
    if (getApp()->getApplication()->sendEmail(subject.c_str(), body.c_str(),
                                              getApp()->getLocalizationManager()->getSupportEMail()))
        return;
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (TipUiUtils* const tip = TipUiUtils::getTip(localized("neighbor_add_dock_email_disable")); tip && scene)
        scene->addChild(tip, BIGGER_ZORDER);
}

bool CIssueReportLayer::respondToBackBtn()
{
    GameScene::sharedInstance()->closeCIssueReportLayer();
    return true;
}
