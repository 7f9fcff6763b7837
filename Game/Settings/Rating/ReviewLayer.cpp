/*
 * Asks for a star rating in a popup and leads on according to the number of stars.
 * showReviewLayer() queues the panel once per player and only for certain app categories. A tap on
 * a star sets m_star and reveals the confirm button; confirming reports the stars and, after a
 * short delay, shows one of two second pages. The buttons there report the answer, may open a
 * conversation or the app market, and close the panel. The end of "anim_close" takes it off the
 * queue.
 */
#include "Game/Settings/Rating/ReviewLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/TapGestureRecognizer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/CQMAppContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <string_view>
#include <utility>

using Zentik::localized;

namespace
{
constexpr const char* shownFlag = "Setting_never_show_review";
constexpr int starCount = 5;
constexpr engine::Color3B brown{112, 55, 15};

// Ties a button's layout name to the event it reports and, for some, to an action. onMenuPressed()
// searches the table, so a new answer needs a row here as well as its handler and caption in
// initMenu().
struct Answer
{
    const char* button;
    const char* event;
    void (*lead)() = nullptr; ///< where it leads
};
// The confirm button is missing on purpose of the flow: it leads to the next page instead of
// closing.
constexpr Answer answers[] = {{"rating_close", "review_close"},
                              {"rating_cancel", "review_cancel"},
                              {"option2_yes", "review_yes", &NewSettingLayer::showHelpShiftConversation},
                              {"option2_no", "review_later"},
                              {"option3_yes", "review_yes", &QMUtils::gotoAppMarket},
                              {"option3_no", "review_later"},
                              {"option3_never", "review_never"}};

std::string starName(const std::string& page, int star)
{
    // Stars count from 0 in the code and from 1 in the layout: page "option2" and star 0 give
    // "option2_star1".
    return page + "_star" + std::to_string(star + 1);
}

bool isAsked()
{
    constexpr std::string_view shops[] = {"qms.dev.android", "qms.beta.android", "qms.global.android"};
    const std::string& category = getApp()->getAppContext()->getAppCategory();
    // The category has to match one of the names exactly.
    return std::find(std::begin(shops), std::end(shops), category) != std::end(shops);
}
}

void ReviewLayer::showReviewLayer()
{
    constexpr int zOrder = 15;
    ServerStoredData* const settings = ServerStoredData::instance();
    // The flag is read from the server's stored data, with false as the default for a player who
    // has none yet.
    if (!isAsked() || settings->getBoolForKey(shownFlag, false))
        return;
    ReviewLayer* const panel = create();
    if (!panel)
        return;
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel, zOrder, 0, false, true);
    // Set once the panel is queued, whatever the player answers later. A panel that could not be
    // created leaves it unset, so the question can still come.
    settings->setBoolForKey(shownFlag, true);
    engine::UserDefaults::instance()->flush();
}

ReviewLayer* ReviewLayer::create()
{
    return engine::make<ReviewLayer>();
}

ReviewLayer::ReviewLayer()
    : QMLayer("Rating_Improvement.ccbi", false, "ReviewLayer"),
      m_nodes{"rating_popup",  "rating_desc",   "rating_star1",  "rating_star2",   "rating_star3",  "rating_star4",
              "rating_star5",  "rating_close",  "rating_cancel", "rating_confirm", "option2_popup", "option2_title",
              "option2_desc",  "option2_star1", "option2_star2", "option2_star3",  "option2_star4", "option2_star5",
              "option2_yes",   "option2_no",    "option3_popup", "option3_title",  "option3_desc",  "option3_star1",
              "option3_star2", "option3_star3", "option3_star4", "option3_star5",  "option3_yes",   "option3_no",
              "option3_never"}
{
}

bool ReviewLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    // The nodes are kept by their layout names, and the rest of the class finds them by the same
    // names.
    return m_nodes.assign(name, node);
}

bool ReviewLayer::initPanel()
{
    if (!QMLayer::initPanel())
        return false;
    CFontManager* const fonts = CFontManager::shareFontManager();
    CFontManager::fontConfig body = fonts->getBodyTextFont(false);
    CFontManager::fontConfig title = fonts->getPanelTitleFont(28, false);
    // The second pages use the title's font for their descriptions too, only in brown.
    CFontManager::fontConfig text = title;
    body.color = brown;
    title.color = {255, 255, 255};
    text.color = brown;
    addCaption(m_nodes.get("rating_desc"), localized("rate_des_new"), body);
    for (const char* const holder : {"option2_title", "option3_title"})
        addCaption(m_nodes.get(holder), localized("rate_title"), title);
    addCaption(m_nodes.get("option2_desc"), localized("rate_1_star"), text);
    addCaption(m_nodes.get("option3_desc"), localized("rate_5_star"), text);
    return true;
}

bool ReviewLayer::initMenu()
{
    // Handled apart from the loop below because it gets no caption.
    auto* const closeButton = m_nodes.get<engine::MenuItemSprite>("rating_close");
    if (!closeButton)
        return false;
    closeButton->setTarget({this, &ReviewLayer::onMenuPressed});

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    for (const auto& [name, caption] :
         {std::pair("rating_cancel", "cancel"), std::pair("rating_confirm", "confirm"),
          std::pair("option2_yes", "rate_yes"), std::pair("option2_no", "later"), std::pair("option3_yes", "rate_yes"),
          std::pair("option3_no", "later"), std::pair("option3_never", "rate_no_remind")})
    {
        auto* const button = m_nodes.get<engine::MenuItemSprite>(name);
        // A missing button or a caption that cannot be set makes the whole panel fail.
        if (!button || !menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, false))
            return false;
        button->setTarget({this, &ReviewLayer::onMenuPressed});
    }
    // Nothing can be confirmed before a star is chosen; onStarTapped() brings both buttons back.
    // The loop above has already made sure that they exist.
    m_nodes.get("rating_cancel")->setVisible(false);
    m_nodes.get("rating_confirm")->setVisible(false);

    for (int star = 0; star < starCount; ++star)
    {
        engine::Node* const picture = m_nodes.get(starName("rating", star).c_str());
        if (!picture)
            return false;
        // Each star gets a recogniser of its own, but all share one handler, which finds the star
        // by the place of the tap.
        TapGestureRecognizer* const taps = TapGestureRecognizer::create();
        taps->setTarget({this, &ReviewLayer::onStarTapped});
        picture->addChild(taps);
    }
    lightStars("rating");
    return true;
}

void ReviewLayer::onEnter()
{
    QMLayer::onEnter();
    // Entering the stage starts again at the first page, with confirming allowed.
    m_isConfirmed = false;
    for (const char* const page : {"rating_popup", "option2_popup", "option3_popup"})
        if (engine::Node* const popup = m_nodes.get(page))
            popup->setVisible(std::string_view(page) == "rating_popup");
    getCCBAnimationManager()->runAnimationsForSequenceNamed("anim_open");
}

// Stars

void ReviewLayer::onStarTapped(engine::Object* gesture)
{
    // Gestures other than a tap are ignored.
    const auto* const tap = dynamic_cast<Tap*>(gesture);
    if (!tap)
        return;
    for (int star = 0; star < starCount; ++star)
        if (defaultTouchFunc(m_nodes.get(starName("rating", star).c_str()), tap->getLocation()))
        {
            m_star = star;
            break;
        }
    // A tap that hits no star keeps an earlier choice; it ends here only if none has been made.
    if (m_star < 0)
        return;
    lightStars("rating");
    m_nodes.get("rating_cancel")->setVisible(true);
    m_nodes.get("rating_confirm")->setVisible(true);
}

void ReviewLayer::lightStars(const std::string& page)
{
    for (int star = 0; star < starCount; ++star)
        if (auto* const picture = m_nodes.get<engine::Sprite>(starName(page, star).c_str()))
        {
            picture->setVisible(true);
            // Lights all stars up to the chosen one. With m_star 2, stars 0 to 2 are opaque and 3
            // and 4 fully transparent; a negative m_star lights none.
            picture->setOpacity(star <= m_star ? 255 : 0);
        }
}

/// Who likes the game is asked to tell others, and the others what could be better.
void ReviewLayer::showNextPage(float)
{
    constexpr int lastLowStar = 2;
    // m_star counts from 0, so 0 to 2, one to three stars, lead to "option2", and 3 and 4 to
    // "option3".
    const bool isLow = m_star <= lastLowStar;
    for (const auto& [page, visible] :
         {std::pair("rating_popup", false), std::pair("option2_popup", isLow), std::pair("option3_popup", !isLow)})
        if (engine::Node* const popup = m_nodes.get(page))
            popup->setVisible(visible);
    // Repeats the chosen stars on the new page. This takes the prefix of the star names, not the
    // name of the popup.
    lightStars(isLow ? "option2" : "option3");
}

// Answers

void ReviewLayer::onMenuPressed(engine::Object* sender)
{
    constexpr float delay = 0.6f;
    if (getHasClosed())
        return;
    const auto report = [this](const char* event, bool withStar)
    {
        // The star is sent as counted in the code, from 0: three lit stars are reported as "2".
        QMGameStateController::instance()->addBIEvent(
            event, withStar ? actionParameters({{"star", std::to_string(m_star)}}) : engine::Dictionary::create());
    };
    if (sender == m_nodes.get("rating_confirm"))
    {
        // The page changes only after the delay, and the button can be pressed again until then.
        // The exchange lets the first press through, so the stars are reported once and one change
        // is scheduled.
        if (std::exchange(m_isConfirmed, true))
            return;
        report("review_star", true);
        // Returns without close(), since the panel goes on with its second page.
        return scheduleOnce({this, &ReviewLayer::showNextPage}, delay);
    }
    // The button names differ, so at most one row matches.
    for (const Answer& answer : answers)
        if (sender == m_nodes.get(answer.button))
        {
            if (answer.lead)
                answer.lead();
            // Buttons of the first page start with "rating" and report no star, as none has been
            // confirmed there.
            report(answer.event, !std::string_view(answer.button).starts_with("rating"));
        }
    close();
}

bool ReviewLayer::respondToBackBtn()
{
    // Back closes the panel without reporting an event.
    close();
    return true;
}

void ReviewLayer::close()
{
    if (getHasClosed())
        return;
    // From here on presses are ignored, although the panel stays until "anim_close" has ended.
    setHasClosed(true);
    getCCBAnimationManager()->runAnimationsForSequenceNamed("anim_close");
}

void ReviewLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of any other sequence starts "anim_idle", so it follows the opening and then repeats
    // itself.
    if (std::string_view(name) == "anim_close")
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        getCCBAnimationManager()->runAnimationsForSequenceNamed("anim_idle");
}

// Built during static initialisation, which makes showReviewLayer() known to scripts without a
// call from elsewhere.
static const auto binding =
    engine::ScriptClass<ReviewLayer>("Game", "ReviewLayer").function("showReviewLayer", &ReviewLayer::showReviewLayer);
