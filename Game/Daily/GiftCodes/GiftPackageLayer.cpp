/*
 * Runs the keypad on which a gift code is typed digit by digit and sent. Key presses go through
 * one handler that appends to m_code, draws the digit in its slot and switches the commit key on
 * once the code is complete. Committing puts a loading overlay on the running scene and hands the
 * code to the controller; the answer comes back as a signal to gotResponse, which opens the reward
 * panel or shows an alert. Leaving by the close button goes through the "finish" animation, whose
 * end takes the panel away.
 */
#include "Game/Daily/GiftCodes/GiftPackageLayer.h"

#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::Node;
using Zentik::localized;

namespace
{
// Must agree with the slots SpriteExchangeCode0 to SpriteExchangeCode14 that the header lists: a
// longer code would have digits without a slot.
constexpr size_t codeLength = 15;
// The digit keys are told apart by their tags, counted from here: tag 100 is 0, tag 107 is 7 and
// tag 109 is 9.
constexpr int firstDigitTag = 100;
constexpr int digitLabelTag = 9527;
// removeLoading finds the overlay by this tag alone, so nothing else on the scene should carry it.
constexpr int loadingTag = 99527;
constexpr engine::Color3B brown{155, 75, 15};

CFontManager::fontConfig getKeyFont(float size)
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(size));
    font.color = brown;
    return font;
}

// A key that the layout lacks is passed over, so the rest of the keypad still gets its captions.
void writeOnKey(engine::MenuItemImage* key, const char* text, float size)
{
    const CFontManager::fontConfig font = getKeyFont(size);
    if (!key)
        return;
    if (engine::Label* const label = menuItemAddFontAndSelected(text, font.fontFile, font.size, key, true, true))
        setLetterColor(*label, font.color);
}
}

GiftPackageLayer* GiftPackageLayer::create()
{
    return engine::make<GiftPackageLayer>();
}

GiftPackageLayer::~GiftPackageLayer() = default;

bool GiftPackageLayer::init()
{
    if (!Layer::init())
        return false;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask, -1);
    // The nodes are bound while the layout loads, through onAssignCCBMemberVariable. The captions
    // below look them up in m_nodes, so they have to come after it.
    if (!addPanelLayout(*this, "gift_exchange.ccbi", m_animations))
        return false;
    addLabelToKeyBoard();
    addTitle();
    addSubTitle();
    return true;
}

bool GiftPackageLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler GiftPackageLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    const std::string_view selector = name;
    if (target != this)
        return {};
    if (selector == "onCloseBtnClicked")
        return {this, &GiftPackageLayer::onCloseBtnClicked};
    if (selector == "onDeleteClicked")
        return {this, &GiftPackageLayer::onDeleteBtnClicked};
    if (selector == "onCommitClicked")
        return {this, &GiftPackageLayer::onCommitBtnClicked};
    // A prefix match lets all digit buttons share one handler, whatever follows the prefix in the
    // layout; onMenuPressed reads the digit from the tag instead.
    if (selector.starts_with("onNumberBtnClicked"))
        return {this, &GiftPackageLayer::onMenuPressed};
    return {};
}

engine::ControlHandler GiftPackageLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

void GiftPackageLayer::addLabelToKeyBoard()
{
    for (int digit = 0; digit <= 9; ++digit)
    {
        const std::string text = std::to_string(digit);
        writeOnKey(m_nodes.get<engine::MenuItemImage>(("keyMenuItem" + text).c_str()), text.c_str(), 20);
    }
    writeOnKey(m_nodes.get<engine::MenuItemImage>("deleteMenuItem"), "C", 20);
    writeOnKey(m_nodes.get<engine::MenuItemImage>("CommitMenuItem"), "button_giftpackage_commit", 12);
    // Nothing is typed yet, so this leaves the commit key disabled from the start.
    updateCommitKey();
}

void GiftPackageLayer::updateCommitKey()
{
    if (auto* const commit = m_nodes.get<engine::MenuItemImage>("CommitMenuItem"))
        commit->setEnabled(m_code.size() == codeLength);
}

void GiftPackageLayer::addTitle()
{
    addGreenTitle(m_nodes.get("titleNode"), localized("gift_package_title"), 25);
}

void GiftPackageLayer::addSubTitle()
{
    addCaption(m_nodes.get("subTitleNode"), localized("gift_package_sub_title"),
               CFontManager::shareFontManager()->getBodyTextFont(false));
}

void GiftPackageLayer::onEnter()
{
    Layer::onEnter();
    m_animations->setDelegate(this);
    // Answers reach the panel only between onEnter and onExit. One that arrives later is handled
    // by RequestGiftPackage without it.
    getApp()->getEventCenter()->sigGiftPackageRequested.connect(this, &GiftPackageLayer::gotResponse);
}

void GiftPackageLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->sigGiftPackageRequested.disconnect(this);
    Layer::onExit();
}

// Typing

void GiftPackageLayer::onMenuPressed(engine::Object* sender)
{
    const auto* const key = dynamic_cast<const Node*>(sender);
    // A sender that is no node yields -1, so the range check below turns it away together with
    // tags outside 100 to 109. A full code ignores further digits.
    const int digit = key ? key->getTag() - firstDigitTag : -1;
    if (digit < 0 || digit > 9 || m_code.size() >= codeLength)
        return;
    const std::string text = std::to_string(digit);
    m_code += text;
    // The digit is already appended, so the last index is size minus one: the first digit goes to
    // slot 0, the fifteenth to slot 14.
    addNumberToUI(static_cast<int>(m_code.size()) - 1, text.c_str());
    updateCommitKey();
}

Node* GiftPackageLayer::getSlot(int index) const
{
    return m_nodes.get(("SpriteExchangeCode" + std::to_string(index)).c_str());
}

void GiftPackageLayer::addNumberToUI(int index, const char* text)
{
    Node* const slot = getSlot(index);
    if (!slot)
        return;
    const CFontManager::fontConfig font = getKeyFont(20);
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(slot->getContentSize().width / 2, slot->getContentSize().height / 2);
    // The tag lets removeNumberFromUI take the digit off again without keeping a pointer to the
    // label.
    slot->addChild(label, 1, digitLabelTag);
}

// Works on the last digit still in m_code, so it has to run before that digit is dropped: with
// three digits typed it clears slot 2.
void GiftPackageLayer::removeNumberFromUI()
{
    if (Node* const slot = getSlot(static_cast<int>(m_code.size()) - 1))
        slot->removeChildByTag(digitLabelTag);
}

void GiftPackageLayer::onDeleteBtnClicked(engine::Object*)
{
    // With an empty code there is no last digit: the slot index would be -1, and pop_back on an
    // empty string is undefined.
    if (m_code.empty())
        return;
    removeNumberFromUI();
    m_code.pop_back();
    updateCommitKey();
}

// Redeeming

void GiftPackageLayer::onCommitBtnClicked(engine::Object*)
{
    // The commit key is disabled for other lengths, yet the length is checked again here so that
    // an incomplete code never reaches the server.
    if (m_code.size() != codeLength)
        return showMessage(localized("alert_gift_package_incorrect"));
    // The overlay hangs on the scene, not on this panel, so the static removeLoading can take it
    // away even when the panel is gone.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->addChild(engine::autoreleased(new CLoadingScreen), BIGGER_ZORDER, loadingTag);
    controllers()->getGiftPackageController()->sendRequest(m_code);
}

void GiftPackageLayer::showMessage(const std::string& text)
{
    QMAlertWindow::Show(0, text.c_str(), this, localized("RETRY"));
}

// Does nothing, so the digits typed so far stay and can be corrected for another try.
void GiftPackageLayer::clickedButtonAtIndex(int, QMAlertWindow*) {}

void GiftPackageLayer::removeLoading()
{
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(loadingTag);
}

void GiftPackageLayer::gotResponse(const std::string& key)
{
    // Comes first, because both an accepted and a refused code end the waiting, and an alert
    // should not appear under the overlay.
    removeLoading();
    if (isAccepted(key))
    {
        // Closing may release the last other reference to this panel while its own method is
        // running. The reference held here keeps it alive until the return, including the read of
        // m_inNodeQueue.
        const engine::Ref<GiftPackageLayer> kept(this);
        GameScene::sharedInstance()->showGiftPackageRewardLayer();
        if (m_inNodeQueue)
            controllers()->getNodeQueueManager()->popNodeFromQueue(true);
        else
            GameScene::sharedInstance()->closeGiftPackageLayer();
        return;
    }
    // RequestGiftPackage fills the context before it raises the signal, so the numbers read here
    // belong to this answer. Two refusals have a number put into their text: the first takes the
    // answer's "num", the second its "time". Other keys are shown as plain localized text.
    const GiftPackageContext& answer = *controllers()->getGiftPackageController()->getContext();
    const Zentik::CLocalizationManager& texts = *getApp()->getLocalizationManager();
    if (key == "alert_gift_package_maxmum_times")
        showMessage(texts.getStringWithInt(key.c_str(), answer.getMaxExchangeTime()));
    else if (key == "alert_gift_package_maxmum_tries")
        showMessage(texts.getStringWithInt(key.c_str(), answer.getDeadLine()));
    else
        showMessage(localized(key.c_str()));
}

// Closing

void GiftPackageLayer::onCloseBtnClicked(engine::Object*)
{
    // The panel is not removed here; completedAnimationSequenceNamed does that when the sequence
    // has played out.
    m_animations->runAnimationsForSequenceNamed("finish");
}

void GiftPackageLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) != "finish")
        return;
    // A panel shown by the node queue must be popped from it so that the queue can move on;
    // otherwise the game scene closes the panel itself.
    if (m_inNodeQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        GameScene::sharedInstance()->closeGiftPackageLayer();
}
