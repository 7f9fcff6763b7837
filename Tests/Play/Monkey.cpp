/*
 * Plays at random in rounds of a hundred steps, and looks after each round whether the game is
 * still sound. Monkey::playOn() runs in the test's process and sends takeSteps() and then
 * leaveScreens() through the player into the game's process, where Fingers draws gestures and
 * Hands carries them out. Only texts come back: "" when all is well, hasLeft when the game has
 * asked to end, else a fault. When the screens could be left, the farm is compared with what the
 * server holds. After a fault the game is killed, and the next round begins with a new one.
 */
#include "Tests/Play/Monkey.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Scene/CFishingCatchFishLayer.h"
#include "Game/Fishing/Scene/CFishingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/FirstUse/FarmSpotGuide.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Host/Phone.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/GuideHand.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Trouble.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <exception>
#include <random>
#include <utility>

using engine::Point;

namespace
{
// A round's length, and also how far the seeds of two rounds lie apart, see takeSteps().
constexpr int stepsAtOnce = 100;
constexpr int mostBacks = 60; ///< that lead out of any screen
constexpr double frameSeconds = 0.1;

// The log shows these as numbers, and the weights follow the same order, so a new step needs its
// weight at the same position. Count must stay last.
enum class Step
{
    TapButton,
    TapAnything,
    TapAnywhere,
    TapObject,
    FollowHand,
    Travel,
    DoubleTap,
    Hold,
    Drag,
    Interrupt, ///< the system takes the finger away
    TapTwo,
    Pinch,
    Type,
    Back,
    Wait,
    Leave,
    LoseSurface,
    LackMemory,
    Count
};
// Relative to their sum, which is 111.5 and needn't be 100: TapButton comes in 34 / 111.5, about
// 30 of 100 steps, LoseSurface about once in 1115.
constexpr double weights[] = {34, 20, 8, 5, 1, 0.5, 8, 2, 8, 2, 5, 2, 3, 4, 8, 0.6, 0.1, 0.3}; ///< of each
// Catches a missing weight, but not two that are swapped.
static_assert(std::size(weights) == static_cast<size_t>(Step::Count));

bool hasCalled(const std::vector<std::string>& calls, const char* method)
{
    return std::any_of(calls.begin(), calls.end(),
                       [&](const std::string& call) { return call.find(method) != call.npos; });
}

void runFrames(int count, double seconds = frameSeconds)
{
    for (int i = 0; i < count; ++i)
        Hands::get().runFrame(seconds);
}

/// In the game's process.
class Fingers
{
public:
    explicit Fingers(unsigned seed) : m_random(seed) {}

    void doSomething(int number)
    {
        auto step = static_cast<Step>(std::discrete_distribution<>(std::begin(weights), std::end(weights))(m_random));
        // One step in twenty follows the guide's hand whatever was drawn, or a lesson would hardly
        // move on: by weight alone it is less than one in a hundred.
        if (CGuideService::instance()->isInGuideMode() && !below(20))
            step = Step::FollowHand;
        // Drawn for steps that need no place, too, where the point is only logged.
        const Point at = choosePlace(step);
        // Written before the step is taken, so that the log names the step even if the game ends
        // or hangs in it.
        engine::logLine(engine::LogLevel::Info, "monkey", "step %d: %d at %.0f, %.0f%s", number, static_cast<int>(step),
                        at.x, at.y, Hands::getPanels().c_str());
        const double start = Hands::getThreadTime();
        act(step, at);
        engine::logLine(engine::LogLevel::Info, "monkey", "took %.0f ms, and led to%s", Hands::getThreadTime() - start,
                        Hands::getPanels().c_str());
    }

    void tapButton() { m_hands.tap(choosePlace(Step::TapButton)); }

    /// By itself, as it does when it needs a new start.
    bool hasEnded()
    {
        // Once true it stays true, and the phone isn't asked for its calls again.
        m_hasEnded = m_hasEnded || hasCalled(phone::takeCalls(), "exitGame");
        return m_hasEnded;
    }

private:
    void act(Step step, const Point& at)
    {
        // The steps that aren't named here are single taps, which differ only in where
        // choosePlace() has put them.
        switch (step)
        {
        case Step::FollowHand:
            return followHand();
        case Step::DoubleTap:
            // The second tap goes to the same place half the time, to a way to another farm a
            // quarter of the time, and to a button otherwise.
            m_hands.tap(at);
            // Or elsewhere, before what the first tap opens has come.
            return m_hands.tap(below(2) ? at : choosePlace(below(2) ? Step::Travel : Step::TapButton));
        case Step::Hold:
            phone::touch(phone::TouchPhase::Began, 0, at.x, at.y);
            // Ten frames of 0.1 s: the finger rests for a second.
            runFrames(10);
            phone::touch(phone::TouchPhase::Ended, 0, at.x, at.y);
            return m_hands.runFrame();
        case Step::Drag:
            return m_hands.drag({at, anywhere()});
        case Step::Interrupt:
            // Half of these touches are taken away where they began, the others after a move.
            return m_hands.drag(below(2) ? std::vector{at} : std::vector{at, anywhere()}, phone::TouchPhase::Cancelled);
        case Step::TapTwo:
            return tapTwo(at, choosePlace(below(2) ? Step::Travel : Step::TapButton));
        case Step::Pinch:
            return m_hands.pinch(at, below(2) ? 1.5f : 0.7f);
        case Step::Type:
            // Among these are a line break alone, signs that JSON, markup and format strings treat
            // specially, a letter outside the basic plane, and forty digits in a row.
            phone::type(
                std::vector{"12", "Rosa ", "\n", "🌽 \"'<&%s", "0123456789012345678901234567890123456789"}[below(5)]);
            return m_hands.runFrame();
        case Step::Back:
            phone::pressBack();
            return m_hands.runFrame();
        case Step::Wait:
            // Ten frames either way, see wait(): one second in three cases of four, a whole minute
            // in the fourth.
            return wait(below(4) ? frameSeconds : 6);
        case Step::Leave:
            // Mostly less than a minute, but once in four times up to 99,999 seconds, which is
            // more than 27 hours, so that a new day may have begun.
            return m_hands.leaveGame(below(4) ? below(60) : below(100'000));
        case Step::LoseSurface:
            return m_hands.loseSurface();
        case Step::LackMemory:
            phone::reportLowMemory();
            return m_hands.runFrame();
        default:
            return m_hands.tap(at);
        }
    }

    void tapTwo(const Point& first, const Point& second)
    {
        // Logged here because doSomething() knows only the first finger's place.
        engine::logLine(engine::LogLevel::Info, "monkey", "the second finger at %.0f, %.0f", second.x, second.y);
        m_hands.tapTwo(first, second);
    }

    void wait(double seconds)
    {
        // Stops early when the game has asked to end, since no more frames should go to it then.
        for (int i = 0; i < 10 && !hasEnded(); ++i)
            m_hands.runFrame(seconds);
    }

    int below(int limit) { return std::uniform_int_distribution<>(0, limit - 1)(m_random); }
    Point anywhere()
    {
        // Whole units from 0 to one less than the size, then moved by the origin, as the surface
        // needn't begin at 0, 0.
        const float x = static_cast<float>(below(static_cast<int>(m_surface.size.width)));
        const float y = static_cast<float>(below(static_cast<int>(m_surface.size.height)));
        return m_surface.origin + Point(x, y);
    }

    // Has a place for each step: where what the step looks for isn't there, it is anywhere on the
    // surface.
    Point choosePlace(Step step)
    {
        switch (step)
        {
        case Step::TapButton:
        case Step::TapTwo:
            return oneOf(m_hands.getButtons());
        case Step::TapAnything:
        case Step::Hold:
        case Step::Interrupt:
            return oneOf(m_hands.getPlaces());
        case Step::TapObject:
            return showObject();
        case Step::Travel:
            // Each way that is on the screen is taken with an even chance, in this order: the
            // first one found gets 1/2, the second 1/4. When all are passed over, the tap goes
            // anywhere.
            for (const int way : {HUDTag::secondFarm, HUDTag::switchFarm, HUDTag::backHomeItem, HUDTag::neighbor})
                if (const std::optional<Point> place = m_hands.find(way); place && below(2))
                    return *place;
            return anywhere();
        default:
            return anywhere();
        }
    }

    /// Every other time what lies in front, such as a panel's buttons.
    Point oneOf(const std::vector<Point>& places)
    {
        constexpr int inFront = 12;
        const int count = static_cast<int>(places.size());
        if (!count)
            return anywhere();
        // Relies on the last places of the list being those in front. Of 30 places, one half of
        // the draws takes any from 0 to 29, the other half one from 18 to 29. With fewer than 12,
        // both halves cover the whole list; an empty one has returned above, as below() can't draw
        // from nothing.
        return places[static_cast<size_t>(below(2) ? below(count) : count - 1 - below(std::min(count, inFront)))];
    }

    /// Moves the farm until one of its objects, or the wharf, stands in the middle.
    Point showObject()
    {
        GameScene* const farm = GameScene::sharedInstance();
        GameMap* const map = farm->getGameMapLayer();
        const bool isHeld = !farm->isOnStage() || farm->getPanZoomLayer()->isTouchLocked(); // by a guide, for example
        if (isHeld || !map || map->getObjects().empty())
            return anywhere();
        std::vector<engine::Node*> objects(map->getObjects().begin(), map->getObjects().end());
        // Five entries for the wharf, or it would hardly be chosen among many objects: beside 45
        // others it gets 5 draws of 50.
        objects.insert(objects.end(), 5, FishingWharf::sharedInstance());
        engine::Node* const object = objects[static_cast<size_t>(below(static_cast<int>(objects.size())))];
        if (!object || !object->isRunning())
            return anywhere();
        // The camera moves at once, and a frame is run before the tap, so that the object is in
        // its new place by then.
        sceneMoveToNode(object, 0.5f, 0.5f, 0, 0);
        m_hands.runFrame();
        return {m_surface.midX() + 40, m_surface.midY() - 30};
    }

    void followHand()
    {
        // Two or more points are a way to drag along, one is a tap, and none means that no hand is
        // shown, and nothing is done.
        const std::vector<Point> way = watchHand();
        if (way.size() > 1)
            m_hands.drag(way);
        else if (!way.empty())
            m_hands.tap(way.front());
    }

    Hands& m_hands = Hands::get();
    const engine::Rect m_surface = Hands::getSurface();
    std::mt19937 m_random;
    bool m_hasEnded = false;
};

// Compared by its text in playOn(), since it comes back from another process.
constexpr const char* hasLeft = "the game has left";

/// Like leaveScreens(), tells how it came out: "", or that the game has left.
std::string takeSteps(unsigned seed, int first)
{
    // Fingers lives for one round only, so each round gets a seed of its own: seed 1 at step 100
    // gives 1'000'103. The factor keeps the rounds of neighbouring seeds apart as long as a play
    // has fewer than 1'000'003 steps. A large seed wraps around, which is defined for unsigned
    // numbers.
    Fingers fingers(seed * 1'000'003 + static_cast<unsigned>(first));
    CGuideService* const guide = CGuideService::instance();
    engine::logLine(engine::LogLevel::Info, "monkey", "at level %d, lesson %d",
                    GlobalData::instance()->getPlayerData()->getLevel(),
                    guide->isInGuideMode() ? guide->getGuideStep() : -1);
    for (int i = 0; i < stepsAtOnce; ++i)
    {
        fingers.doSomething(first + i);
        // Asked after each step, so that no finger touches a game that wants to end.
        if (fingers.hasEnded())
            return hasLeft;
    }
    return "";
}

// Looks at the direct children only, not at theirs.
template <class T> bool hasChild(const engine::Node& parent)
{
    for (engine::Object* const child : *parent.getChildren())
        if (dynamic_cast<T*>(child))
            return true;
    return false;
}

bool isFishOnTheLine()
{
    const CFishingScene* const sea = CFishingScene::getInstance();
    return sea && hasChild<CFishingCatchFishLayer>(*sea->getFishingLayer());
}

/// Whether it follows the fingers anywhere: where something takes them for itself, they try elsewhere.
bool canMove(const engine::Node& map)
{
    // Two points of the map, since one isn't enough: a zoom around the map's origin would leave
    // that point where it is, but not the other.
    const auto look = [&map] { return std::pair(map.convertToWorldSpace({}), map.convertToWorldSpace({1000, 1000})); };
    const auto before = look();
    for (const Point& from : {Point(640, 300), Point(300, 400), Point(900, 250), Point(640, 500)})
    {
        // Both directions, and below both in and out, because a map at its edge or at the end of
        // its zoom may follow only one of them.
        for (const Point& way : {Point(-240, -100), Point(240, 100)})
            if (Hands::get().drag({from, from + way}); look() != before)
                return true;
        for (const float factor : {1.3f, 0.7f})
            if (Hands::get().pinch(from, factor); look() != before)
                return true;
        phone::pressBack(); // out of what the finger has opened
        runFrames(10);
    }
    return false;
}

/// By the back key, and by a button here and there. What is wrong then, or "".
std::string leaveScreens()
{
    // The same seed each time, so leaving draws the same numbers after every round.
    Fingers fingers(1);
    const auto isLesson = []
    {
        return TutorialService::sharedInstance()->isExecuting() ||
               Hands::get().find(Zentik::localized("back_button_disabled")).has_value();
    };
    constexpr Point middle(640, 300);
    // Twice, since what was tapped last may need a while to open.
    int timesOut = 0;
    for (int i = 0; i < mostBacks && timesOut < 2; ++i)
    {
        // No way leads past what has failed.
        if (const std::optional<Point> again = Hands::get().find(Zentik::localized("RETRY")))
            Hands::get().tap(*again);
        // A fish on the line wants to be caught, and gets its strength back between rare taps.
        if (isFishOnTheLine())
            Hands::get().tap(middle);
        // Some ask back.
        else if (i % 4 == 3 && !timesOut)
        {
            // Comes at i = 3, 7, 11 and so on, unless the last back key led out: a tap could then
            // open something anew. Without a "yes" on the screen, 3, 11, 19 tap a random button,
            // and 7, 15, 23 tap "OK", or the middle where there is none.
            engine::logLine(engine::LogLevel::Info, "monkey", "the back key goes to%s", Hands::getPanels().c_str());
            if (const std::optional<Point> yes = Hands::get().find(Zentik::localized("yes_button")))
                Hands::get().tap(*yes);
            else if (i % 8 == 3)
                fingers.tapButton();
            else
                Hands::get().tap(Hands::get().find(Zentik::localized("OK")).value_or(middle));
        }
        phone::pressBack();
        runFrames(10);
        if (isLesson())
            return ""; // it says that it doesn't let go
        const std::vector<std::string> calls = phone::takeCalls();
        if (hasCalled(calls, "exitGame"))
            return hasLeft;
        // Must be two in a row: a back key that doesn't lead to the home screen starts the count
        // again.
        timesOut = hasCalled(calls, "showHomeScreen") ? timesOut + 1 : 0;
    }
    if (timesOut < 2)
        return "a screen can't be left";
    // The back key leads out while the game saves, too, but nothing else gets a touch then.
    constexpr double longestAnswer = 60;
    const auto isFree = [] { return !Hands::get().find(Zentik::localized("LOADING")); };
    if (!Hands::get().runUntil(isFree, longestAnswer))
        return "the game waits for an answer without end";

    // The farm follows the fingers, unless a guide holds it.
    GameScene* const farm = GameScene::sharedInstance();
    GameMap* const map = farm->getGameMapLayer();
    // Where the farm isn't on the stage, or where fishing or a guide keeps the fingers, it needn't
    // move, and there is nothing to find.
    if (!farm->isOnStage() || !map || farm->isFishing() || findHand(farm) ||
        hasChild<FarmSpotGuide>(*farm)) // which waits for a tap on a spot that it lights
        return "";
    if (canMove(*map))
        return "";
    const engine::TouchDispatcher* const touches = engine::Director::instance()->getTouchDispatcher();
    // Names each state that is known to keep touches from the farm, so that the fault can be told
    // from its text.
    return "the farm in state " + std::to_string(map->getState()) + " takes no touches" +
           (farm->getPanZoomLayer()->isTouchLocked() ? ": its camera is locked" : "") +
           (touches->isDispatchEvents() ? "" : ": they are off") +
           (touches->isPrivilegeMode() ? ": others come first" : "");
}

/// On a farm of the player's own, and free. The server hears of what is being moved once it is put down.
bool isFarming()
{
    GameMap* const map = mapOnScreen();
    return GlobalData::instance()->isMyFarm() && !getApp()->isOnLoading() &&
           !CGuideService::instance()->isInGuideMode() && !(map && map->getMovingObj());
}

/// What the server got since the last time, a line for each farm action.
std::string describeSaved(Player& player)
{
    std::string saved;
    for (const Json& action : player.takeSaved())
        saved += action["method"].text() + ' ' + action["data"].text() + '\n';
    return saved;
}
}

// One round. The order matters: the server answers well again before the screens are left, as a
// screen that waits for a failing answer would look like one that can't be left. The game must
// have been left before its farm is compared.
std::string Monkey::playOn(Player& player, int done) const
{
    if (m_plan.isServerInTrouble)
        player.getServer().answerEach(Trouble(m_plan.seed));
    std::string fault = player.ask([](unsigned seed, int first) { return takeSteps(seed, first); }, m_plan.seed, done);
    player.getServer().answerEach({});
    // Half a minute in frames of one second.
    if (fault.empty() && m_plan.isServerInTrouble)
        player.ask([] { runFrames(30, 1); }); // what still fails says so now
    if (fault.empty())
        fault = player.ask([] { return leaveScreens(); });
    // A game that ends itself is no fault. It is started again without waiting for the farm, and
    // this round's farm isn't compared with the server's.
    if (fault == hasLeft)
    {
        player.restart(Player::Start::AtOnce);
        return "";
    }
    if (!fault.empty())
    {
        // The picture must be taken here, since play() kills the game next.
        player.look("monkey-" + std::to_string(m_plan.seed) + "-" + std::to_string(done));
        return fault;
    }
    player.pass(std::chrono::seconds(1)); // the fingers may have harvested something
    player.checkFarm();
    // A lesson isn't saved until it is over.
    const std::string differences = player.ask([] { return isFarming(); }) ? findDisagreement(player) : "";
    // Taken even when nothing differs, or the next round's list would begin with what belongs to
    // this one.
    const std::string saved = describeSaved(player);
    return differences.empty() ? "" : "game and server differ:\n" + differences + "after\n" + saved;
}

// One player lives through all rounds, so that each goes on with the farm that the last one left.
// Steps are rounded up to whole rounds: 250 make three rounds, 300 steps.
void Monkey::play() const
{
    Player player(m_plan.farmChanges);
    // What the trouble itself leaves in the log is no fault of the game.
    if (m_plan.isServerInTrouble)
        for (const char* const trace : Trouble::traces)
            player.allowInLog(trace);
    for (int done = 0; done < m_plan.steps; done += stepsAtOnce)
    {
        std::string fault;
        try
        {
            fault = playOn(player, done);
        }
        catch (const std::exception& problem)
        {
            // A call into the game throws when something fails there; this makes a fault of it
            // like any other, and the rounds go on.
            fault = problem.what();
        }
        if (fault.empty())
            continue;
        ADD_FAILURE() << "up to step " << done + stepsAtOnce - 1 << ": " << fault;
        // Not restart(), which checks the farm and ends the game in order: a game with a fault may
        // be unable to do either.
        player.kill();
    }
}
