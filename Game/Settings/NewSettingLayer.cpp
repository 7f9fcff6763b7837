/*
 * Runs the settings window: loads its layout, collects the named nodes in m_nodes, fills the pages
 * and shows one tab at a time. The layout must load first, since the loader fills m_nodes by
 * callback and the init helpers read from it. Two choices end the running session: a new language
 * starts the app anew, and cleaning the cache first saves the game, waits for the answer, then
 * deletes the files and exits. The back button and the end of the "close" animation both lead to
 * close(), where the scene takes over.
 */
#include "Game/Settings/NewSettingLayer.h"

#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Configuration/CConfigFirstRun.h"
#include "Game/Settings/CSettingNotificationLayer.h"
#include "Game/Settings/CSettingPlatformLayer.h"
#include "Game/Settings/SettingFonts.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/Captions.h"
#include "Library/Files/IFileManager.h"

#include <string_view>

using engine::Node;
using engine::Ref;
using Zentik::localized;

namespace
{
constexpr int layoutTag = 20170912;
constexpr int loadingTag = 10086;
constexpr engine::Color3B darkRed{137, 34, 17};

// Pairs each tab button with its page. The chosen tab is found by the button's tag and not by its
// place here, so the order of the pairs is free.
constexpr std::pair<const char*, const char*> tabs[] = {{"tab1", "setting"}, {"tab2", "comm"}, {"tab3", "switch"}};
}

NewSettingLayer* NewSettingLayer::create()
{
    return engine::make<NewSettingLayer>();
}

// These names are the link to the layout. The methods look nodes up by the same strings, so a
// rename has to be made in the layout, here and at each lookup.
NewSettingLayer::NewSettingLayer()
    : m_nodes{"menu0",      "tab1",    "tab2",       "tab3",        "setting",       "comm",
              "switch",     "btnFb",   "btnLa",      "btnHelp",     "btnRobot",      "btnGift",
              "btnChange",  "btnLite", "btnQuit",    "cleanBtn",    "screenShotBtn", "musicBtn",
              "soundBtn",   "snowBtn", "privacyBtn", "termsBtn",    "versionNode",   "switch_container",
              "comm_title", "gcImg",   "dotIcon",    "idTitleNode", "idTextNode",    "loginInfoNode",
              "robotDesc"}
{
}

NewSettingLayer::~NewSettingLayer()
{
    // A save asked for in clickedButtonAtIndex may still be waiting for its answer, which must not
    // reach a destroyed layer.
    QMGameStateController::instance()->cancelCallback(this);
}

bool NewSettingLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, -1);
    setMask(mask);

    loadTextureSheet("setting.plist");
    engine::AnimationManager* animations = nullptr;
    // The layer passes itself as the owner, so the loader calls the onAssign and onResolve methods
    // below while it reads. Only after this line can m_nodes be used.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("Settings0_new.ccbi", this, &animations, true);
    if (!root || !animations)
        return false;
    m_animations = animations;
    animations->setDelegate(this);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root, 0, layoutTag);

    initSettingButtons();
    initHelpBadge();
    initFarmId();
    initPrivacyButtons();
    initLabels();
    if (Node* const container = m_nodes.get("switch_container"))
        if (Node* const switches = CSettingNotificationLayer::create(container))
            container->addChild(switches);
    Node* const panel = root->childByTag(1);
    // The page is found by tags, panel 1 and then page 3. A layout without them just leaves the
    // script uncalled.
    if (Node* const page = panel ? panel->childByTag(3) : nullptr)
        CLuaHelper::executeGlobalFunction("visit_reward/launcher.lua", "showVisitLayer",
                                          {engine::LuaValue(page, "Node")});
    initLoginInfo();

    // Must come before hideCommunity, because it shows the page of the current tab and could bring
    // the community page back.
    onSwitchTab(m_nCurrentTabIndex);
    updateVisitRewardUnReadPot();
    hideCommunity(true);
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

bool NewSettingLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler NewSettingLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // Items that name "menuCallBack" share one handler, so only the sender tells them apart. Other
    // names get an empty handler.
    if (target != this || std::string_view(name) != "menuCallBack")
        return {};
    return {this, &NewSettingLayer::onMenuPressed};
}

engine::ControlHandler NewSettingLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// What the pages show

void NewSettingLayer::initHelpBadge()
{
    if (Node* const robot = m_nodes.get("robotDesc"))
    {
        addCaption(robot, localized("robot_beta"), CFontManager::shareFontManager()->getBodyTextFont(false));
        robot->setVisible(false);
    }
    Node* const help = getButton("btnHelp");
    if (!help)
        return;
    engine::Sprite* const badge = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_big.png");
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(14);
    engine::Label* const count = engine::Label::create("0", font.fontFile, static_cast<float>(font.size));
    // The number sits in the middle of the badge and is its child, so hiding the badge hides both.
    count->setPosition(badge->getContentSize().width / 2, badge->getContentSize().height / 2);
    badge->addChild(count);
    badge->setPosition(0.9f * help->getContentSize().width, 0.5f * help->getContentSize().height);
    // Hidden until updateHelpMsgCount finds a count above zero, which it first looks for in
    // onEnter.
    badge->setVisible(false);
    help->addChild(badge, 101);
    m_helpBadge = badge;
    m_helpCount = count;
}

void NewSettingLayer::updateHelpMsgCount()
{
    if (!GlobalData::instance()->getConfigData()->getHelpShiftEnabled() || !m_helpBadge || !m_helpCount)
        return;
    const int count = HUDLayer::getHelpMsgCount();
    m_helpBadge->setVisible(count > 0);
    // At zero only the visibility changes. The hidden label keeps its old number until the next
    // count above zero replaces it.
    if (count > 0)
        m_helpCount->setString(std::to_string(count));
}

void NewSettingLayer::initFarmId()
{
    CFontManager::fontConfig font = withSize(CFontManager::shareFontManager()->getFarmIdFont(), 12);
    font.color = darkRed;
    addCaption(m_nodes.get("idTitleNode"), localized("setting_farmid_label"), font, engine::HorizontalAlignment::Right);
    // Built from the font above, so the id keeps the dark red of its title and is one size larger.
    font = withSize(font, 13);
    addCaption(m_nodes.get("idTextNode"), GlobalData::instance()->getPlayerData()->getDisplayId(), font);
}

void NewSettingLayer::initLabels()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    if (Node* const title = m_nodes.get("comm_title"))
        addCaption(title, localized("officialac_promote_title"), font, engine::HorizontalAlignment::Left);
    font = withSize(font, 10);
    addCaption(m_nodes.get("versionNode"), getApp()->getAppContext()->getAppVersion(), font);

    const std::string channel = getApp()->getChannel();
    Node* const page = m_nodes.get("setting");
    const Node* const idText = m_nodes.get("idTextNode");
    // The channel is lowered before it is compared, so the exception holds in any spelling of
    // capitals. An empty channel would leave a bare pair of brackets.
    if (channel.empty() || GameUtil::getLowerCase(channel) == "oppo" || !page || !idText)
        return;
    engine::Label* const label =
        engine::Label::create("(" + channel + ")", font.fontFile, static_cast<float>(font.size));
    label->setColor({6, 85, 0});
    // Moved from the id by 0.45 of its height, so by 18 for a text node 40 high. The position is
    // taken over as it is, which fits as long as the id node is placed in the page's own
    // coordinates.
    label->setPosition(idText->getPosition() - engine::Point(0, 0.45f * idText->getContentSize().height));
    page->addChild(label);
}

void NewSettingLayer::onSwitchTab(int tab)
{
    for (const auto& [buttonName, pageName] : tabs)
    {
        engine::MenuItemSprite* const button = getButton(buttonName);
        Node* const page = m_nodes.get(pageName);
        if (!button || !page)
            continue;
        // With tab 3, the button tagged 3 is selected and its page shown, while the other pairs
        // are unselected and hidden. A number that no button bears hides them all.
        const bool isChosen = button->getTag() == tab;
        isChosen ? button->selected() : button->unselected();
        page->setVisible(isChosen);
    }
    m_nCurrentTabIndex = tab;
}

void NewSettingLayer::hideCommunity(bool hide)
{
    Node* const button = m_nodes.get("tab2");
    if (Node* const page = m_nodes.get("comm"))
        page->setVisible(!hide);
    if (button)
        button->setVisible(!hide);
    if (!hide)
        return;
    // The third tab moves into the place of the hidden second one, so the row shows no gap.
    if (Node* const last = m_nodes.get("tab3"); last && button)
        last->setPosition(button->getPosition());
    if (Node* const dot = m_nodes.get("dotIcon"))
        dot->setVisible(false);
}

void NewSettingLayer::updateVisitRewardUnReadPot()
{
    Node* const dot = m_nodes.get("dotIcon");
    if (!dot)
        return;
    const bool isComplete = CLuaHelper::askBool("visit_reward/controller.lua", "visit_reward_complete", {}, true);
    const Node* const tab = m_nodes.get("tab2"); // whose dot it is
    // The dot needs both an unfinished reward and a visible tab. After hideCommunity(true) it
    // therefore stays hidden, whatever the script answers.
    dot->setVisible(!isComplete && tab && tab->isVisible());
}

// What the player chose elsewhere

void NewSettingLayer::setLangCallback(const std::string& language)
{
    Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    // Choosing the current language again would otherwise cost a full restart for nothing.
    if (language == texts->getCurrentLanguage())
        return;
    // willClose may drop the last other reference while this method is still running.
    const Ref<NewSettingLayer> kept(this);
    texts->setCurrentLanguage(language.c_str());
    // What was cached belongs to the old language, so it has to go before the app starts anew and
    // reads its configuration again.
    CConfigFirstRun::clearLangConfigCache();
    willClose();
    GlobalData::instance()->getConfigData()->setCSEnabled(false);
    getApp()->startAnew();
}

// From here on, onUserAuth of this layer stays silent until the next onEnter connects it again.
void NewSettingLayer::showPlatformPanel()
{
    // The window answers the log-in in place of this panel.
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    if (Node* const panel = CSettingPlatformLayer::create())
        addChild(panel, 1);
}

void NewSettingLayer::ask(const char* text, const char* button, Question tag)
{
    QMAlertWindow* const alert = QMAlertWindow::create(localized(text), this, localized(button), localized("cancel"));
    // The question travels as the alert's tag, and clickedButtonAtIndex reads it from there to
    // know what was confirmed.
    GameScene::sharedInstance()->addChild(alert, 20, tag);
}

void NewSettingLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Cancelling ends here, with nothing changed for either question.
    if (!window || index != AlertButtonOk)
        return;
    if (window->getTag() == AsksToLogOut)
        return logout();
    if (window->getTag() != AsksToClean)
        return;
    constexpr int longestPost = 10; // seconds
    // Stays up while the save is awaited. It is found again by loadingTag, either when the save
    // fails or once the cleaning has run.
    addChild(engine::autoreleased(new CLoadingScreen(localized("text_cleaning"))), BIGGER_ZORDER, loadingTag);
    // The game ends with it, and what the player did last would be lost.
    QMGameStateController::instance()->forcePostAndWaitResponse(this, longestPost, 0);
}

/// Unsaved, the player has the choice again, and hears by the usual alert that the server can't be reached.
void NewSettingLayer::onForcePostFinished(int, bool isSaved)
{
    if (!isSaved)
        return removeChildByTag(loadingTag);
    // The cleaning runs from the scheduler, so the game is not ended from within the save's own
    // callback.
    scheduleOnce({this, &NewSettingLayer::cleanAfterWait}, 0.1f);
}

void NewSettingLayer::cleanAfterWait(float)
{
    cleanCache();
    removeChildByTag(loadingTag);
}

void NewSettingLayer::cleanCache()
{
    Zentik::IFileManager* const files = getApp()->getFileManager();
    files->removeItemAtPath(QMUtils::getResourcePath().c_str());
    files->removeItemAtPath(getApp()->getConfigurationManager()->getCacheRootPath().c_str());
    // With the files gone, a stored version of the resource table would speak of resources that
    // are no longer there.
    getApp()->getResourceManager()->clearRemoteResourceTableLocalVersion();
    // Comes last, since no step after it can be counted on to run.
    QMUtils::exitGame();
}

// Coming and going

void NewSettingLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->sigUserAuth.connect(this, &NewSettingLayer::onUserAuth);
    // Read on each entry, so a window that is shown again has the current count.
    updateHelpMsgCount();
}

void NewSettingLayer::onExit()
{
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    // The animation manager may be held elsewhere and must not call back into a layer that has
    // left.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    // The tool is taken out by hand, since it need not be a child of this layer and would then
    // stay behind.
    if (m_supportTool)
        m_supportTool->removeFromParent();
    CBaseLayer::onExit();
}

// Closes at once, without waiting for the "close" animation.
bool NewSettingLayer::respondToBackBtn()
{
    close();
    return true;
}

void NewSettingLayer::close()
{
    GameScene::sharedInstance()->closeSettingLayer();
}

void NewSettingLayer::completedAnimationSequenceNamed(const char* name)
{
    // The window goes only when this sequence has played to its end. Other sequences finish
    // without any effect here.
    if (std::string_view(name) == "close")
        close();
}
