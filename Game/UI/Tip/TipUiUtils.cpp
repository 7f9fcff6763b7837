/*
 * Shows three kinds of message through one class: banners that slide in and leave on their own,
 * dialogs with buttons, and messages told by a character over a mask. A banner is listed by its
 * text in a shared map, starts its slide when it enters the scene, and keeps looking for a free
 * place while it stands. The dialogs report to engine callbacks and script handlers. The newest
 * character message is held in a shared weak pointer, through which the static button actions find
 * it. The leaving flag ties these together: it stops second presses and lets a departing banner be
 * replaced.
 */
#include "Game/UI/Tip/TipUiUtils.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Players/Neighbours/Adding/CAddCloseFriendLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/FreePlace.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <utility>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Sequence;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int menuTag = 100;
constexpr int panelTag = 101;
constexpr int faceTag = 102;
constexpr int textBoxTag = 103;
constexpr int characterTag = 1113;
constexpr float slideSeconds = 0.5f;
constexpr float quickSlideSeconds = 0.2f;

/// The message that a character tells now.
engine::Weak<TipUiUtils> currentNPCTip;

/// The kitchen that asked for friends doesn't come back: it would open when another panel closes, much later.
void leaveFriendPicker()
{
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
    GameScene::sharedInstance()->closeCurrentLayer();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

Sprite* makePicture(const char* picture)
{
    return getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(picture, true);
}

MenuItemLabelImage* makeButton(const char* caption, int fontSize, const char* picture, const Point& place,
                               const engine::MenuHandler& handler)
{
    const CFontManager::fontConfig font = fonts().getButtonFont(fontSize);
    // The picture is made twice, so that each of the button's two image arguments gets a sprite of
    // its own.
    MenuItemLabelImage* const button = MenuItemLabelImage::create(caption, font.fontFile, static_cast<float>(font.size),
                                                                  makePicture(picture), makePicture(picture), handler);
    button->setTextColor(font.color);
    button->setPosition(place);
    return button;
}

engine::Menu* addMenu(Node* panel)
{
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the panel's origin, buttons can be placed in the panel's own coordinates.
    menu->setPosition(0, 0);
    panel->addChild(menu, 1, menuTag);
    return menu;
}

void showBanner(const char* text)
{
    GameScene* const farm = GameScene::sharedInstance();
    // Asked for before the current layer closes: while the same text still shows there is no new
    // banner, and the layer stays open.
    TipUiUtils* const tip = TipUiUtils::getTip(text);
    if (!tip)
        return;
    farm->closeCurrentLayer();
    farm->addChild(tip, BIGGER_ZORDER);
}
}

// Banners

TipUiUtils* TipUiUtils::getTip(const char* text, int style, float seconds)
{
    // The lookup below makes a std::string of the text, which must not be done with null.
    if (!text)
        return nullptr;
    const auto present = m_sTipMap->find(text);
    if (present != m_sTipMap->end())
    {
        // The map holds bare pointers, so this reference keeps the old tip alive until both calls
        // on it are done. A tip that is leaving no longer blocks its text, and a new one takes its
        // place.
        const engine::Ref<TipUiUtils> old = present->second;
        if (!old->m_isLeaving)
            return nullptr;
        // Drops the rest of the slide together with the call to removeAction at its end.
        old->stopAllActions();
        old->removeFromParent();
    }
    TipUiUtils* const tip = engine::autoreleased(new TipUiUtils(text, style, seconds));
    tip->setKeyBack(false);
    (*m_sTipMap)[text] = tip;
    // The map doesn't own the tip. If the caller never adds it, it is destroyed and its destructor
    // takes the entry out again.
    return tip;
}

// The other constructors delegate to this one, so each kind of tip makes its sound here, except in
// the fishing scene.
TipUiUtils::TipUiUtils()
{
    init();
    if (!controllers()->getFishingController()->getContext()->getIsInFishingScene())
        getApp()->getAudioService()->playEffect("top_reminder.mp3");
}

TipUiUtils::TipUiUtils(const char* text, int style, float seconds) : TipUiUtils()
{
    m_text = text;
    const Size window = getWindow();
    Node* const root = getApp()->getLayoutManager()->loadCCBLayout("tipsNormal.ccb", {});
    const Size size = root ? root->getContentSize() : Size();
    const bool isFromAbove = style == 0;
    // Places are for the tip's centre. In a window 640 high with a layout 100 high, a banner from
    // above waits at 695 and shows at 560; one from below waits at -55 and shows at 80. Once the
    // banner has its paper, findPlace works both out anew, starting from the shown place.
    m_hiddenPlace = {window.width / 2, isFromAbove ? window.height + 0.55f * size.height : -0.55f * size.height};
    m_shownPlace = {window.width / 2, isFromAbove ? window.height - 0.8f * size.height : 0.8f * size.height};
    // Set before the early returns, so that a banner whose layout or label is missing still runs
    // through its time and gets removed.
    m_secondsToShow = seconds;
    setPosition(m_hiddenPlace);
    if (!root)
        return;
    addChild(root);
    Node* const box = root->childByTag(textBoxTag);
    const bool isJapanese = getApp()->getLocalizationManager()->getCurrentLanguage() == std::string("ja");
    m_label = addCaption(box, text, isJapanese ? fonts().getTabTitleFont(13) : fonts().getItemNameFont(12));
    if (!m_label)
        return;

    // The paper is made to fit the words and goes behind them with order -1. Its size also serves
    // as the banner's size in findPlace.
    Node* const paper = makePaper(wordsOf(*m_label));
    box->addChild(paper, -1);
    m_paper = paper;
    // An empty node as large as the paper makes the whole banner a button without drawing anything
    // over it.
    Node* const face = Node::create();
    face->setContentSize(paper->getContentSize());
    engine::MenuItemSprite* const button =
        engine::MenuItemSprite::create(face, nullptr, nullptr, {this, &TipUiUtils::onTouchToRemove});
    button->setPosition(0, 0);
    m_face = button;
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    menu->setPosition(root->getPosition());
    addChild(menu);
}

// Covers tips that go without removeAction, for example with their parent; otherwise the map would
// keep a pointer to a destroyed tip.
TipUiUtils::~TipUiUtils()
{
    forgetText();
}

// Dialogs come through here too, although they are never listed. Comparing the pointer keeps them
// from erasing a banner that has the same text.
void TipUiUtils::forgetText()
{
    // Another tip may show the same text by now.
    const auto found = m_sTipMap->find(m_text);
    if (found != m_sTipMap->end() && found->second == this)
        m_sTipMap->erase(found);
}

void TipUiUtils::removeTip(const char* text)
{
    if (text)
        m_sTipMap->erase(text);
}

void TipUiUtils::removeAllTips()
{
    m_sTipMap->clear();
}

// Needs m_paper: showAction tests it first, and makeWay is scheduled only when it is there.
void TipUiUtils::findPlace()
{
    const Size& size = m_paper->getContentSize();
    // The last place is the starting wish for the next one, so repeated calls move on from where
    // the banner stands.
    m_shownPlace = findFreePlace(*this, size, m_shownPlace);
    // Turns the centre into a corner: a paper of 300 by 60 centred on (480, 560) gives a rectangle
    // from (330, 530).
    m_bannerPlace = {m_shownPlace - Point(size.width / 2, size.height / 2), size};
    const float height = getWindow().height;
    // The nearer edge is chosen again, as the free place may be in the other half of the window.
    // At a window height of 640, that paper hides at 700 or at -60.
    m_hiddenPlace.y = m_shownPlace.y > height / 2 ? height + size.height : -size.height;
}

void TipUiUtils::slideIn()
{
    // Taking the seconds out makes this work once: a banner that enters the scene again doesn't
    // start its slide a second time.
    if (const std::optional<float> seconds = std::exchange(m_secondsToShow, std::nullopt))
        showAction(*seconds);
}

void TipUiUtils::showAction(float seconds)
{
    if (m_paper)
    {
        // The place is sought only now, when the panels around are the ones the banner will really
        // stand among. The hidden place may change with it, hence the new position before the
        // slide.
        findPlace();
        setPosition(m_hiddenPlace);
        schedule({this, &TipUiUtils::makeWay}, slideSeconds);
    }
    // With the default 4 seconds, the banner takes 0.5 to come, stands for 4 and takes 0.5 to go,
    // 5 seconds in all.
    runAction(Sequence::create({engine::MoveTo::create(slideSeconds, m_shownPlace), engine::Delay::create(seconds),
                                engine::CallFunction::create({this, &TipUiUtils::leaveInTime})}));
}

void TipUiUtils::makeWay(float)
{
    const std::vector<CActionToSysBar*>& panels = Inspector::instance()->getInstVec();
    const CActionToSysBar* const topPanel = panels.empty() ? nullptr : panels.back();
    // On the first call m_topPanel is still empty, which differs even from a null panel, so the
    // place is always checked once more. After that the banner moves only when another panel is on
    // top.
    if (m_isLeaving || std::exchange(m_topPanel, topPanel) == topPanel)
        return;
    findPlace();
    runAction(engine::MoveTo::create(quickSlideSeconds, m_shownPlace));
}

// A call rather than a ready-made move in the sequence, because makeWay may change m_hiddenPlace
// while the banner stands. It has to be read at the moment of leaving.
void TipUiUtils::leaveInTime()
{
    slideOut(slideSeconds);
}

void TipUiUtils::slideOut(float seconds)
{
    // From here on makeWay leaves the banner alone, and getTip may replace it with a new one of
    // the same text.
    backNow();
    runAction(Sequence::create({engine::MoveTo::create(seconds, m_hiddenPlace),
                                engine::CallFunction::create({this, &TipUiUtils::removeAction})}));
}

// Does nothing for dialogs and character messages, which have no m_face.
void TipUiUtils::setTouchRemove(bool remove)
{
    if (m_face)
        m_face->setEnabled(remove);
}

void TipUiUtils::onTouchToRemove(engine::Object*)
{
    // Also drops the waiting call to leaveInTime, which would otherwise start a second slide out.
    stopAllActions();
    slideOut(quickSlideSeconds);
}

// The text is forgotten before the removal, since someone else's reference may keep the tip alive
// for longer.
void TipUiUtils::removeAction()
{
    forgetText();
    removeFromParent();
}

void TipUiUtils::removeSelf()
{
    removeFromParent();
}

// Messages with buttons

TipUiUtils* TipUiUtils::create(const char* text, int okHandler, int cancelHandler, bool guideLook, int buttonMode,
                               const char* okText)
{
    auto* const tip = new TipUiUtils(text, {}, {}, guideLook, buttonMode, okText);
    // Scripts get their answer through these handlers. The engine callbacks passed above are
    // empty, and each press method calls both kinds.
    tip->setHandlers(okHandler, cancelHandler);
    return engine::autoreleased(tip);
}

TipUiUtils::TipUiUtils(const char* text, engine::MenuHandler okHandler, engine::MenuHandler cancelHandler,
                       bool guideLook, int buttonMode, const char* okText)
    : TipUiUtils()
{
    m_text = text ? text : "";
    m_okCallback = okHandler;
    m_cancelCallback = cancelHandler;
    m_isGuideLook = guideLook;
    // Set for both looks. It keeps the dialog registered for the back key in onEnter and makes
    // that key cancel it.
    m_isDialog = true;
    if (guideLook)
        buildGuideLook(buttonMode);
    else
        buildPlainLook(okText);
}

// Stands still at fixed parts of the window and doesn't slide. Its single button runs
// pressCancelBtn, so a plain message answers through the cancel handlers whatever its caption
// says.
void TipUiUtils::buildPlainLook(const char* okText)
{
    getApp()->getTextureManager()->loadTextureSheet("quest.plist");
    const Size window = getWindow();
    Sprite* const panel = makePicture("expanding_panel2.png");
    const Size& size = panel->getContentSize();
    panel->setPosition(window.width * 0.6f, window.height * 0.44f);
    addChild(panel, 0, panelTag);

    const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    Label* const message =
        Label::create(m_text, font.fontFile, static_cast<float>(font.size), {size.width * 0.8f, size.height * 0.8f},
                      engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    message->setColor(font.color);
    message->setPosition(size.width * 0.47f, size.height * 0.5f);
    panel->addChild(message);
    addMenu(panel)->addChild(makeButton(okText ? okText : localized("OK"), 13, "button_green2.png",
                                        {size.width * 0.5f, graphics().adjustedScale(10)},
                                        {this, &TipUiUtils::pressCancelBtn}));
    if (Node* const boy = FX::createBoyAnimationV2(true))
    {
        // On the panel's left edge: with a window 960 wide and a panel of 500, the panel's centre
        // is at 576 and the character at 326. The tag lets changeNpcNode replace him.
        boy->setPosition(panel->getPositionX() - size.width * 0.5f, window.height * 0.45f);
        addChild(boy, 0, characterTag);
    }
}

void TipUiUtils::buildGuideLook(int buttonMode)
{
    getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
    getApp()->getTextureManager()->loadTextureSheet("questui.plist");
    Sprite* const speech = makePicture("noviceguide_4.png");
    Sprite* const face = makePicture("noviceguide_panel_face.png");
    Sprite* const head = makePicture("quest_head_farmhand.png");
    const Size& speechSize = speech->getContentSize();
    const Size& faceSize = face->getContentSize();
    // Wide enough for the face and the speech side by side: a face 150 wide and a speech of 400 by
    // 200 give 550 by 200.
    const Size size(speechSize.width + faceSize.width, speechSize.height);

    Node* const panel = Node::create();
    panel->setContentSize(size);
    panel->setAnchorPoint({0.5f, 0.5f});
    // Mirrors the speech picture about its middle, so its position is reckoned as if it weren't
    // turned.
    speech->setScaleX(-1);
    speech->setPosition(faceSize.width + speechSize.width / 2, speechSize.height / 2);
    panel->addChild(speech);
    // Further right than half its width, so the face overlaps the speech; being added later, it is
    // drawn over it.
    face->setPosition(faceSize.width * 0.85f, faceSize.height * 0.6f);
    panel->addChild(face, 0, faceTag);
    head->setPosition(faceSize.width / 2, faceSize.height / 2);
    face->addChild(head);
    addChild(panel, 0, panelTag);

    const CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    m_label = addCaption(panel, m_text, font, {size.width * 0.62f, size.height * 0.6f},
                         Size(size.width * 0.7f, size.height * 0.4f));
    const auto place = [&size](float x, float y) { return Point(size.width * x, size.height * y); };
    engine::Menu* const menu = addMenu(panel);
    // In mode 0 OK moves left, to 0.45, to make room for "later" at 0.75. In the other modes it is
    // at 0.6: mode 1 adds the close button, mode 2 nothing, and any other value "later" as well.
    menu->addChild(makeButton(localized("OK"), 13, "button_green1.png", place(buttonMode == 0 ? 0.45f : 0.6f, 0.2f),
                              {this, &TipUiUtils::pressOkBtn}));
    const engine::MenuHandler cancel{this, &TipUiUtils::pressCancelBtn};
    if (buttonMode == 1)
        menu->addChild(makeButton(" ", 13, "button_close2.png", place(0.98f, 0.88f), cancel));
    else if (buttonMode != 2)
        menu->addChild(makeButton(localized("later"), 13, "button_blue1.png", place(0.75f, 0.2f), cancel));

    const Size window = getWindow();
    // Just out of sight: a panel 200 high has its centre at -102 and its top at -2.
    m_hiddenPlace = {window.width / 2, size.height * -0.51f};
    m_shownPlace = {window.width / 2, window.height / 2};
    setPosition(m_hiddenPlace);
    runAction(engine::Ease::create(engine::MoveTo::create(slideSeconds, m_shownPlace), engine::Curve::In, 4));
}

void TipUiUtils::setHandlers(int okHandler, int cancelHandler)
{
    m_okHandler.reset(okHandler);
    m_cancelHandler.reset(cancelHandler);
}

// Works for banners and the guide's look, which keep their label in m_label; the other looks
// ignore it. A banner's paper keeps the size it got for the first text.
void TipUiUtils::setTipLabelStr(const char* text)
{
    if (m_label && text)
        m_label->setString(text);
}

void TipUiUtils::changeNpcNode(Node* node)
{
    if (!node)
        return;
    // Only the plain look gives its character this tag. In the other looks nothing is removed and
    // the node is added to what is there.
    removeChildByTag(characterTag, true);
    const Size window = getWindow();
    node->setPosition(window.width * 0.3f, window.height * 0.45f);
    addChild(node, 0, characterTag);
}

// Doesn't set m_isLeaving itself, as both press methods have done so before. The hidden place is
// known only in the guide's look.
void TipUiUtils::slideAway()
{
    runAction(Sequence::create({engine::MoveTo::create(slideSeconds, m_hiddenPlace),
                                engine::CallFunction::create({this, &TipUiUtils::removeSelf})}));
}

void TipUiUtils::pressOkBtn(engine::Object*)
{
    // A second tap while the tip slides away answers nothing.
    if (std::exchange(m_isLeaving, true))
        return;
    // The callback may remove the tip, yet the slide and the script handler below still use its
    // members.
    const engine::Ref<TipUiUtils> self(this);
    playClick();
    m_okCallback(nullptr);
    slideAway();
    m_okHandler.call();
}

void TipUiUtils::pressCancelBtn(engine::Object*)
{
    // The flag is shared with pressOkBtn, so after either button the other one is dead too.
    if (std::exchange(m_isLeaving, true))
        return;
    const engine::Ref<TipUiUtils> self(this);
    playClick();
    m_cancelCallback(nullptr);
    // Only the guide's look has a place to slide to; the plain one goes at once.
    if (m_isGuideLook)
    {
        // Changed before the slide, so the player can read it during the half second on the way
        // out.
        if (m_showsLaterTips)
            setTipLabelStr(localized("message_feature_later"));
        slideAway();
    }
    else
        removeFromParent();
    m_cancelHandler.call();
}

// A banner is told apart by having neither the dialog flag nor a main action. Its slide depends on
// whether seconds are set, not on their number, so 0 seconds still brings it in.
void TipUiUtils::onEnter()
{
    CPanel::onEnter();
    // Not at once: what shows the banner often closes its panel next.
    if (m_secondsToShow)
        runAction(engine::CallFunction::create({this, &TipUiUtils::slideIn}));
    // The back key is for what a banner lies over, be it only the farm.
    if (!m_isDialog && !m_mainAction)
        removeFromInspector();
}

// The key closes a character's message even when that has no close button. On a dialog that is
// already leaving it does nothing, but still counts as handled.
bool TipUiUtils::respondToBackBtn()
{
    if (m_mainAction)
        runDeletion(nullptr);
    else if (m_isDialog)
        pressCancelBtn(nullptr);
    else
        return false;
    return true;
}

// Messages told by a character

TipUiUtils* TipUiUtils::getNPCTip(const char* text, const char* buttonText, bool showClose, bool removeOnDelete)
{
    TipUiUtils* const tip = engine::autoreleased(new TipUiUtils);
    // Takes over from an earlier message, whose buttons can only close it from now on.
    currentNPCTip = tip;
    tip->m_removesItself = removeOnDelete;
    tip->addChild(MaskLayer::create());
    tip->buildNPCLook(text ? text : "", buttonText ? buttonText : "", showClose);
    return tip;
}

void TipUiUtils::buildNPCLook(const std::string& text, const std::string& buttonText, bool showClose)
{
    const Size window = getWindow();
    Sprite* const panel = makePicture("panel_Whitebackplane2.png");
    const Size& size = panel->getContentSize();
    panel->setPosition(window.width * 0.6f, window.height * 0.44f);
    addChild(panel, 1, panelTag);

    const Size box(size.width - graphics().adjustedX(50), size.height - graphics().adjustedY(40));
    Label* const message = makeCaption(text, fonts().getBodyTextFont(false), box, engine::HorizontalAlignment::Left);
    message->setPosition(size.width / 2, size.height / 2);
    panel->addChild(message);

    void (*action)(engine::Object*) = &TipUiUtils::deleteTip;
    // The action is chosen by the caption in the current language, so callers must pass exactly
    // these localized texts. Any other caption, an empty one included, gives a button that closes.
    if (buttonText == localized("neighbor_add_title"))
        action = &TipUiUtils::gotoNeighbor;
    else if (buttonText == localized("gift_panel_add_buddy"))
        action = &TipUiUtils::addCloseFirend;
    // Never null after this, which is how onEnter and respondToBackBtn recognise a character's
    // message.
    m_mainAction = action;
    engine::Menu* const menu = addMenu(panel);
    MenuItemLabelImage* const button =
        makeButton(buttonText.c_str(), 12, "button_green1.png", {}, {this, &TipUiUtils::runMainAction});
    // Depends on the button's own height, so it can be set only once the button exists: one 50
    // high is centred at 30, 5 above the panel's edge.
    button->setPosition(size.width / 2, button->getContentSize().height * 0.6f);
    menu->addChild(button);
    if (showClose)
        menu->addChild(makeButton("", 14, "button_close2.png", {size.width * 0.95f, size.height * 0.9f},
                                  {this, &TipUiUtils::runDeletion}));
    if (Node* const boy = FX::createBoyAnimationV2(true))
    {
        boy->setPosition(window.width * 0.3f, window.height * 0.45f);
        addChild(boy, 2);
    }
}

/// Below a newer message of this kind, which owns the actions, the buttons only close.
void TipUiUtils::runMainAction(engine::Object* sender)
{
    if (this == currentNPCTip)
        m_mainAction(sender);
    else
        leave();
}

void TipUiUtils::runDeletion(engine::Object*)
{
    // An older message leaves the pointer alone, so that the newer one keeps its actions.
    if (this == currentNPCTip)
        currentNPCTip = nullptr;
    leave();
}

void TipUiUtils::leave()
{
    // Closing the layer or a listener of the signal may drop the last reference before the removal
    // below.
    const engine::Ref<TipUiUtils> self(this);
    if (m_removesItself)
        getApp()->getEventCenter()->sigLightLayerClosed(this);
    else
        GameScene::sharedInstance()->closeCurrentLayer();
    removeFromParent(); // It may stand elsewhere, such as on the HUD.
}

void TipUiUtils::gotoNeighbor(engine::Object*)
{
    if (!currentNPCTip)
        return;
    // Emptied before the layers change, so another tap on the old message would only close it.
    currentNPCTip = nullptr;
    leaveFriendPicker();
    GameScene::sharedInstance()->showAddNeighborLayer();
}

void TipUiUtils::addCloseFirend(engine::Object*)
{
    // Asked first, so the player gets the reason as a banner in place of this message.
    if (const char* const obstacle = CAddCloseFriendLayer::getObstacle())
        return showBanner(obstacle);
    // Created before anything closes: if it fails, the message stays open. The weak pointer isn't
    // emptied here; it does so by itself when the message is destroyed.
    CAddCloseFriendLayer* const panel = CAddCloseFriendLayer::create();
    if (!panel)
        return;
    leaveFriendPicker();
    GameScene::sharedInstance()->showLayer(panel, "CAddCloseFriendLayer");
}

void TipUiUtils::deleteTip(engine::Object*)
{
    // Goes through the message itself, as only that knows whether it is the farm's layer or
    // removes itself. The reference outlasts the clearing of currentNPCTip.
    if (const engine::Ref<TipUiUtils> tip = currentNPCTip.get())
        tip->runDeletion(nullptr);
}
