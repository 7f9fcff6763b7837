/*
 * Decides whether to offer a newer version, and runs the panel that does so. showFor copies the
 * server's answer into the static fields, and create then builds a panel whose init reads them, so
 * they must be filled first. The layout loader binds nodes and buttons by name, after which the
 * notes, buttons and texts are filled in. Every button ends in onMenuPressed, which opens a page
 * or closes the panel and lets a waiting load step go on. The destructor empties the static
 * fields.
 */
#include "Game/Settings/AppUpdate/CForceUpdateLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Engine/Text/Label.h"
#include "Framework/Device/IWebViewUtility.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/DailyCount.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/LoadStep/GameLoadStepCheckVersion.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Configuration/GetVersionCheck.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Platform/IApplication.h"

#include <string_view>

using namespace engine;

namespace
{
// The scene finds a panel that is already up by this tag.
constexpr int panelTag = 20170106;
constexpr Color3B brown{153, 51, 0};
constexpr const char* offersKey = "new_version_notice_count";

enum Tag
{
    TagClose = 0,
    TagDownload = 1,
    TagUpdate = 2
};

void closeWebView()
{
    if (Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility())
        webView->close();
}

/// For a document that announces nothing newer, and so names no page.
std::string getStorePage()
{
    const std::string& page = GlobalData::instance()->getConfigData()->getAppPageLink();
    return page.empty() ? STORE_PAGE : page;
}

void setCaption(MenuItemSprite* button, const char* key)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(key, font.fontFile, font.size, button, true, false);
}

void hide(Node* node)
{
    if (node)
        node->setVisible(false);
}
}

bool CForceUpdateLayer::showFor(const GetVersionCheck& check, bool isForced, GameLoadStepCheckVersion* step)
{
    Scene* const scene = Director::instance()->getRunningScene();
    // A forced update stays, however many answers demand it.
    if (m_bForceUpdate && scene && scene->childByTag(panelTag))
        return true;

    // The count covers today's unforced offers. With m_nDisplayPerDay at 2, counts 0 and 1 let the
    // panel through and 2 stops it; a forced update skips this test.
    const int offers = getDailyCount(offersKey);
    m_bForceUpdate = isForced;
    if (!isForced && (!check.m_bHasNewVersion || offers >= check.m_nDisplayPerDay))
        return false;

    m_bShowContactUs = isForced;
    *m_strUpdateNotesUrl = check.m_strUpdateNotesUrl;
    *m_strStoreUrl = check.m_strStoreUrl.empty() ? getStorePage() : check.m_strStoreUrl;
    *m_strPackageUrl = check.m_strPackageUrl;
    *m_strTitle = check.m_strUpdateTitle.empty() ? Zentik::localized("update_gift_title") : check.m_strUpdateTitle;
    CForceUpdateLayer* const panel = scene ? create() : nullptr;
    // Without a running scene nothing is created. Returning here also leaves the daily count
    // alone, so a panel that never appeared uses up no offer.
    if (!panel)
        return false;
    // The step is attached before the panel joins the scene, so it is in place by the time a
    // button can be pressed.
    panel->setOwnerLoadStep(step);
    scene->addChild(panel, BIGGER_ZORDER, panelTag);
    if (!isForced)
        setDailyCount(offersKey, offers + 1);
    return true;
}

CForceUpdateLayer* CForceUpdateLayer::create()
{
    return make<CForceUpdateLayer>();
}

CForceUpdateLayer::CForceUpdateLayer() = default;

CForceUpdateLayer::~CForceUpdateLayer()
{
    for (std::string* const text :
         {m_strStoreUrl.get(), m_strTitle.get(), m_strUpdateNotesUrl.get(), m_strPackageUrl.get()})
        text->clear();
    m_bForceUpdate = false;
    m_bShowContactUs = false;
}

bool CForceUpdateLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);

    // Loading the layout fills the weak node and button fields through onAssignCCBMemberVariable,
    // so the three show steps have to come after it.
    engine::Node* const root = addPanelLayout(*this, "Version_update.ccbi", m_animations);
    if (!root)
        return false;
    setPanel(root);

    showNotes();
    showButtons();
    showTexts();
    return true;
}

void CForceUpdateLayer::setOwnerLoadStep(GameLoadStepCheckVersion* step)
{
    m_ownerLoadStep = step;
    // The raw pointer can't tell whether the step still exists; this weak pointer can. With a null
    // step it is empty, which counts as expired, so closing the panel notifies nobody.
    m_ownerLife = step ? step->getLife() : std::weak_ptr<const void>();
}

/// The page lies over the game, and is placed in pixels from the top.
void CForceUpdateLayer::showNotes()
{
    Zentik::IWebViewUtility* const webView = getApp()->getWebViewUtility();
    if (!m_notesNode || !shouldShow() || !webView)
        return;
    const Point corner = m_notesNode->convertToWorldSpace({});
    const Size& size = m_notesNode->getContentSize();
    // The engine measures y upwards from the bottom, the web view downwards from the top. In a
    // window 480 high, a node 200 high with its lower corner at y 100 gives 480 - 100 - 1 - 200 =
    // 179, and a view scale of 2 makes that 358 pixels.
    const float top = Director::instance()->getWindowSize().height - corner.y - 1 - size.height;
    const float scale = Director::instance()->getView()->getScaleX();
    webView->close();
    webView->openURL(m_strUpdateNotesUrl->c_str(),
                     {corner.x * scale, top * scale, size.width * scale, size.height * scale}, false);
}

void CForceUpdateLayer::showButtons()
{
    setCaption(m_updateButton.get(), "updateNow");
    if (!m_strPackageUrl->empty())
        setCaption(m_downloadButton.get(), "force_update_link");
    else if (m_downloadButton)
    {
        // With no package to download, the update button moves midway between the two places: from
        // x 100 and 200 to 150.
        m_downloadButton->setVisible(false);
        if (m_updateButton)
            m_updateButton->setPositionX((m_downloadButton->getPositionX() + m_updateButton->getPositionX()) / 2);
    }
    if (!m_bShowContactUs)
        hide(m_contactButton.get());
    // A forced panel loses its close button, and respondToBackBtn in the header refuses the back
    // key too.
    if (m_bForceUpdate)
        hide(m_closeButton.get());
}

void CForceUpdateLayer::showTexts()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    // Seen where no page of notes covers it
    const CFontManager::fontConfig notesFont = fonts->getButtonFont(16);
    addCaption(m_notesNode.get(), Zentik::localized("NEW_UPDATE"), {notesFont.fontFile, notesFont.size, brown});
    if (m_titleNode)
    {
        const CFontManager::fontConfig font = fonts->getButtonFont(16);
        addCaption(m_titleNode.get(), *m_strTitle, font, middleOf(*m_titleNode), m_titleNode->getContentSize().width);
    }
    if (m_contactNode && m_bShowContactUs)
    {
        const CFontManager::fontConfig font = fonts->getButtonFont(13);
        const char* const text = Zentik::localized("force_update_contact_us");
        addCaption(m_contactNode.get(), text, {font.fontFile, font.size, brown}, middleOf(*m_contactNode),
                   m_contactNode->getContentSize().width);
    }
    // The figure is created only when there is a node to hold it. In a node of 100 by 50 it stands
    // at 80, 30.
    Node* const figure = m_npcNode ? FX::createBoyJump() : nullptr;
    if (!figure)
        return;
    figure->setPosition(0.8f * m_npcNode->getContentSize().width, 0.6f * m_npcNode->getContentSize().height);
    m_npcNode->addChild(figure, 2);
}

void CForceUpdateLayer::onExit()
{
    // The web view is not a child of this panel, so leaving the scene would not take the page away
    // with it.
    closeWebView();
    CBaseLayer::onExit();
}

bool CForceUpdateLayer::ccTouchBegan(Touch*, Event*)
{
    return true;
}

MenuHandler CForceUpdateLayer::onResolveCCBCCMenuItemSelector(Object*, const char* name)
{
    // One handler serves all the buttons; any other selector name in the layout stays unbound.
    if (std::string_view(name) != "onMenuPressed")
        return {};
    return {this, &CForceUpdateLayer::onMenuPressed};
}

bool CForceUpdateLayer::onAssignCCBMemberVariable(Object*, const char* name, Node* node)
{
    const std::pair<std::string_view, Weak<Node>*> nodes[] = {{"notesNode", &m_notesNode},
                                                              {"contactNode", &m_contactNode},
                                                              {"titleNode", &m_titleNode},
                                                              {"npcNode", &m_npcNode}};
    for (const auto& [member, field] : nodes)
        if (member == name)
        {
            *field = node;
            return true;
        }
    const std::pair<std::string_view, Weak<MenuItemSprite>*> buttons[] = {{"updateBtn", &m_updateButton},
                                                                          {"contactBtn", &m_contactButton},
                                                                          {"downloadBtn", &m_downloadButton},
                                                                          {"closeBtn", &m_closeButton}};
    for (const auto& [member, field] : buttons)
        if (member == name)
        {
            *field = dynamic_cast<MenuItemSprite*>(node);
            // A node of the wrong class leaves the field null and is reported, yet the name still
            // counts as handled. Code that uses these fields must therefore expect null.
            if (!*field)
                reportAssertion(__FILE__, __func__, __LINE__, name);
            return true;
        }
    return false;
}

void CForceUpdateLayer::onMenuPressed(Object* sender)
{
    playClick();
    const auto* const button = dynamic_cast<Node*>(sender);
    // A sender that is no node gets -1, which matches none of the tags.
    const int tag = button ? button->getTag() : -1;
    if (tag == TagDownload)
    {
        Dictionary* const info = Dictionary::create();
        info->setObject(String::create("click_download_button"), "action");
        QMGameStateController::instance()->addBIEvent("download_apk_update", info);
        getApp()->getApplication()->openURL(m_strPackageUrl->c_str());
    }
    else if (tag == TagUpdate)
        getApp()->getApplication()->openURL(m_strStoreUrl->c_str());
    else if (button && button == m_contactButton.get())
    {
        if (const CQMErrorHandler* const errors = CQMErrorHandler::instance())
            getApp()->getApplication()->openURL(errors->getHelpURL().c_str());
    }
    else if (tag == TagClose && !willBeClosed())
    {
        // willClose may drop the last reference to the panel, while m_ownerLife and
        // m_ownerLoadStep are still read below. This reference keeps them valid until the handler
        // returns.
        const Ref<CForceUpdateLayer> self(this);
        closeWebView();
        willClose();
        if (!m_ownerLife.expired())
            m_ownerLoadStep->checkComplete(true);
    }
}
