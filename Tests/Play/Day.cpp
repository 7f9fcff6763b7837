/*
 * Plays a day on the farm by taps on the screen, task by task, on a smooth line with seed 0 or on
 * a troubled one with any other seed. spendTheDay repeats a task until the server has got the
 * action it stands for, and after each try rest stops the troubles, saves and compares game and
 * server. The tasks tap through helpers that first answer "Try again", so trouble can come at
 * nearly any step. Lambdas given to ask run in the game's process, the rest in the test's.
 */
#include "Tests/Play/Day.h"

#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"
#include "Tests/Play/Trouble.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace std::chrono_literals;

namespace
{
// Item ids of the game's data, used to find an object and to tell what a plot holds.
enum Item
{
    Corn = 4,
    Cow = 5,
    Bakery = 10,
    FerrisWheel = 2410,
    Kitchen = 600000,
    OrderBoard = 690000
};

/// Whether a button or a text says exactly this.
bool isOnScreen(const std::string& text)
{
    // Looks at the screen directly, so it has to be called within the game's process.
    const std::vector<std::string> texts = Hands::get().getTexts();
    return std::find(texts.begin(), texts.end(), text) != texts.end();
}

/// A player who doesn't give up.
class Farmer
{
public:
    explicit Farmer(unsigned seed) : m_seed(seed)
    {
        if (!m_seed)
            return;
        // Allowed before the first trouble is made, so that no trace of one can reach the log too
        // early.
        for (const char* const trace : Trouble::traces)
            m_player.allowInLog(trace);
        makeTrouble();
    }

    void spendTheDay();

private:
    // What the day brings

    void harvestAndSow();
    void feed();
    void sell();
    void buy();
    void store();
    void deliver();
    void cook();
    void fish();
    void unpack();
    void help();
    void workOnTheIsland();
    void readMail();
    void putAside();
    void startAgain();

    // How the farmer goes about it

    /// A day is long: the phone is a slow one.
    void pass(std::chrono::duration<double> time)
    {
        const auto runFrames = [](double seconds)
        {
            constexpr double frame = 0.05;
            // Time passes only in whole frames and is rounded up: 0.12 seconds take three frames.
            for (double left = seconds; left > 0; left -= frame)
                Hands::get().runFrame(frame);
        };
        m_player.ask(runFrames, time.count());
    }
    void makeTrouble()
    {
        // Starts again from the same seed each time, so the troubles after a rest don't depend on
        // how many there were before it.
        if (m_seed)
            m_player.getServer().answerEach(Trouble(m_seed));
    }
    /// Answers what the game asks when the server lets it down.
    void tryAgain()
    {
        // A loop, since the repeated request can fail as well and the question then comes back.
        while (m_player.ask([] { return isOnScreen("Try again"); }))
        {
            m_player.tap("Try again");
            pass(1s);
        }
    }
    /// A text or a tag. What doesn't come can't be tapped: then the farmer goes about it once more later.
    template <class Place> void tapPlace(const Place& place)
    {
        const auto isThere = [](const Place& what) { return Hands::get().find(what).has_value(); };
        for (double waited = 0; waited < Hands::patience; ++waited)
        {
            tryAgain();
            const bool isFound = m_player.ask(isThere, place);
            pass(1s);
            // Looked for a second time after a second: what was only there in passing, as in a
            // closing window, isn't tapped.
            if (isFound && m_player.ask(isThere, place))
                return m_player.tap(place);
        }
    }
    void tap(const std::string& text) { tapPlace(text); }
    void tap(int tag) { tapPlace(tag); }
    void tap(float x, float y)
    {
        tryAgain();
        m_player.tap(x, y);
    }
    void back()
    {
        tryAgain();
        m_player.back();
        pass(1s);
    }
    /// Does something until it has led there. The condition looks into the game.
    template <class Action, class Condition> void doUntil(const Action& act, const Condition& isDone)
    {
        constexpr int attempts = 20;
        constexpr int secondsForEach = 15;
        // Acts at second 0, 15, 30 and so on up to 285, and looks each second whether it has
        // worked. Before each repetition it goes back once, even where the action is empty. After
        // 300 rounds without success it throws, which ends the day.
        for (int second = 0; second < attempts * secondsForEach; ++second)
        {
            tryAgain();
            if (second && second % secondsForEach == 0)
                m_player.back(); // out of what doesn't go on
            if (second % secondsForEach == 0)
                act();
            if (m_player.ask(isDone))
                return pass(1s);
            pass(1s);
        }
        throw std::runtime_error("the farmer gives up");
    }
    /// Game and server must have the same.
    void rest(const char* after)
    {
        // The troubles stop here, because a lost save would look like a disagreement. They begin
        // again only after the comparison.
        m_player.getServer().answerEach({});
        doUntil([&] { m_player.ask([] { QMGameStateManager::sharedManager()->postActions(true); }); },
                [] { return QMGameStateManager::sharedManager()->isIdle(); });
        // A difference is noted as a failure, but the day goes on.
        EXPECT_EQ(findDisagreement(m_player), "") << "after: " << after;
        makeTrouble();
    }
    /// Whether such an action has come to the server since the last time.
    bool hasSaved(const std::string& action)
    {
        // Takes the requests away, so each is looked at once. Those of a task that asks for no
        // action stay for the next question.
        const std::vector<GameServer::Request> requests = m_player.getServer().takeRequests();
        // The closing quote belongs to the entry: without it "cook" would also fit a longer name
        // that starts with it.
        const std::string entry = "\"method\":\"" + action + "\"";
        return std::any_of(requests.begin(), requests.end(),
                           [&](const GameServer::Request& request) { return request.body.find(entry) != entry.npos; });
    }
    /// What stands or grows there now, as the player sees it.
    int getItem(int object)
    {
        // Asks the game and not the server, which may not have heard of the last taps yet. The
        // result is 0 where there is no such object.
        const auto look = [](int id)
        {
            const AreaBase* const found = AreaBaseManager::sharedInstance(0)->getAreaBaseWithoutCreating(id);
            return found ? found->m_areaData->getId() : 0;
        };
        return m_player.ask(look, object);
    }
    int find(Item item) { return static_cast<int>(m_player.findObject(item)["oid"].number()); }
    void goTo(Item item)
    {
        const auto look = [](int id) { sceneMoveToNode(CGameMapHelper::getArea(id), 0.5f, 0.5f, 0, 0); };
        m_player.ask(look, static_cast<int>(item));
        pass(1s);
    }
    void tapAt(Item item)
    {
        // The tap goes to a place on the screen, so the object is brought into view first.
        goTo(item);
        tapObject(find(item));
    }
    void tapObject(int object)
    {
        tryAgain();
        m_player.tapObject(object);
    }

    const unsigned m_seed;
    Player m_player;
    std::vector<int> m_plots; ///< with corn in the morning
};

void Farmer::spendTheDay()
{
    // The name goes into the messages. A task without an action to wait for is done after one
    // round, while the others get up to five.
    const struct
    {
        const char* name;
        void (Farmer::*work)();
        const char* saved; ///< an action that must have come to the server
    } plan[] = {
        {"field", &Farmer::harvestAndSow, "add_plant"},
        {"machines", &Farmer::feed, "feed_object"},
        {"barn", &Farmer::sell, "sell_partial_storage"},
        {"shop", &Farmer::buy, "add_object"},
        {"warehouse", &Farmer::store, "decorationWarehouseMoveIn"},
        {"noon", &Farmer::startAgain, nullptr},
        {"order", &Farmer::deliver, "fillSheepOrder"},
        {"kitchen", &Farmer::cook, "cook"},
        {"sea", &Farmer::fish, "beginFish"},
        {"gifts", &Farmer::unpack, "giftBoxUseAll"},
        {"neighbour", &Farmer::help, "friend_fertilize"},
        {"island", &Farmer::workOnTheIsland, "collect_product"},
        {"mail", &Farmer::readMail, "receivegifts"},
        {"evening", &Farmer::putAside, nullptr},
    };
    constexpr int attempts = 5;
    for (const auto& [name, work, saved] : plan)
    {
        bool isDone = false;
        for (int i = 0; i < attempts && !isDone; ++i)
        {
            for (int j = 0; i > 0 && j < 2; ++j)
                back(); // out of what was begun
            (this->*work)();
            rest(name);
            // Asked after the rest, since that is what sends the actions still waiting in the
            // game.
            isDone = !saved || hasSaved(saved);
        }
        if (!isDone)
            m_player.look(std::string("failed-day-") + name);
        // Never fails for a task without an action, so no null is printed here.
        EXPECT_TRUE(isDone) << "the server never got " << saved << " after: " << name;
    }
}

void Farmer::harvestAndSow()
{
    constexpr const char* priceOfCarrots = "9";
    // Kept from the first try on: once some plots are harvested, a new search for corn would give
    // others. At least four plots are needed, as the places 1 to 3 are used.
    if (m_plots.empty())
        m_plots = findObjects(m_player.getFarm(), Corn);
    // On a later try the corn may be gone already, and then only the sowing is repeated.
    if (getItem(m_plots.at(1)) == Corn)
    {
        tapObject(m_plots.at(1));
        pass(1s);
        tryAgain();
        m_player.drag({m_player.getPlace(m_plots.at(1)), m_player.getPlace(m_plots.at(3))});
        pass(2s);
    }
    for (size_t plot = 2; plot <= 3; ++plot) // that the finger has missed
        if (getItem(m_plots.at(plot)) == Corn)
            tapObject(m_plots.at(plot));
    pass(1s);
    // A tap on the empty plot offers what can be sown. The choice is made by its price, and the
    // taps below then sow the three plots.
    tapObject(m_plots.at(2));
    pass(1s);
    tap(priceOfCarrots);
    pass(1s);
    for (int plot = 1; plot <= 3; ++plot)
        tapObject(m_plots.at(static_cast<size_t>(plot)));
    back();
}

void Farmer::feed()
{
    for (const Item item : {Bakery, Cow})
        for (int taps = 0; taps < 2; ++taps) // takes what is ready, and then feeds
        {
            tapAt(item);
            pass(4s);
        }
}

void Farmer::sell()
{
    // A number is looked for as a tag, a string as a text on the screen.
    constexpr int sellChosen = 26;
    tap(HUDTag::barn);
    tap("Carrot");
    tap(sellChosen);
    tap("Sell");
    pass(1s);
    back();
}

void Farmer::buy()
{
    constexpr const char* priceOfAPalm = "120";
    tap(HUDTag::shop);
    pass(1s);
    // The shelves are opened one after another; the palm is then looked for on the last of them.
    for (const char* const shelf : {"Supplies", "Trees", "Machines", "Buildings", "Decorations"})
    {
        tap(shelf);
        pass(1s);
    }
    tap(priceOfAPalm);
    tap(MoveRingTag::tick);
    tap(MoveRingTag::cross); // no second one
}

void Farmer::store()
{
    // Done before the tools are opened, so that the wheel is in view when it is to be tapped.
    goTo(FerrisWheel);
    tap(HUDTag::tools);
    tap(HUDTag::storage);
    pass(1s);
    tapObject(find(FerrisWheel));
    pass(1s);
    tap("Done");
}

void Farmer::deliver()
{
    tapAt(OrderBoard);
    tap("Deliver");
    pass(3s);
    back();
}

void Farmer::cook()
{
    tapAt(Kitchen);
    tap("Pancakes");
    tap(ButtonMake);
    pass(5s);
    back();
    back();
}

void Farmer::fish()
{
    constexpr float seaX = 800;
    constexpr float seaY = 300;
    // One whole attempt from moving the camera to tapping the wharf, as doUntil may have to begin
    // anew.
    const auto goToSea = [&]
    {
        m_player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
        pass(1s);
        tryAgain();
        tapWharf(m_player);
    };
    doUntil(goToSea, [] { return CFishingScene::getInstance() != nullptr; });
    tap(seaX, seaY);
    pass(3s);
    // Goes on until the result is shown, for at most 20 taps or about half a minute.
    for (int taps = 0; taps < 20 && !m_player.sees("OK"); ++taps)
    {
        tap(seaX, seaY);
        pass(1.5s);
    }
    tap("OK");
    pass(1s);
    back();
    doUntil([&] { tap(HUDTag::backHomeItem); }, [] { return isOn<SceneTypeDefault>(); });
}

void Farmer::unpack()
{
    constexpr int barnTab = 13;
    tap(HUDTag::giftBox);
    pass(2s);
    tap(barnTab);
    tap("Use all");
    tap("OK");
    pass(1s);
    back();
}

void Farmer::help()
{
    const auto visit = [&]
    {
        tap(HUDTag::neighbor);
        pass(2s);
        // Without the button nothing is tapped, and the next attempt opens the list again.
        const auto findButton = [] { return Hands::get().find(Hands::ButtonOf{"Juniper", "Visit"}); };
        if (const std::optional<engine::Point> button = m_player.ask(findButton))
            tap(button->x, button->y);
    };
    // Both farms are of the same scene type; the second argument tells the neighbour's from the
    // player's own.
    doUntil(visit, [] { return isOn<SceneTypeDefault, false>(); });
    constexpr int grapes = 29;
    tapObject(findThere(m_player, grapes));
    pass(2s);
    doUntil([&] { tap(HUDTag::backHomeItem); }, [] { return isOn<SceneTypeDefault>(); });
}

void Farmer::workOnTheIsland()
{
    doUntil([&] { tap(HUDTag::secondFarm); }, [] { return isOn<SceneTypeSecondFarm>(); });
    const int plot = findObjects(m_player.getFarm()["second_farm"], Corn).at(0);
    tapObject(plot);
    pass(1s);
    tapObject(plot);
    // Compared while still on the island, as the game may forget it with the switch home. The
    // requests stay with the server, so the check after the task still finds the action sent here.
    rest("on-the-island");
    doUntil([&] { tap(HUDTag::switchFarm); }, [] { return isOn<SceneTypeDefault>(); });
}

void Farmer::readMail()
{
    const auto openPresents = [&]
    {
        tap(HUDTag::message);
        pass(10s); // on a bad line the messages come late, and until then no tab can be tapped
        tap("Gifts");
    };
    doUntil(openPresents, [] { return isOnScreen("Gifts for you"); });
    // Looks for the button again for each gift, since the list can change after one is accepted.
    // When none is left, nothing is tapped.
    const auto findFirst = []
    {
        constexpr int accept = 11;
        auto* const button = findTagged<engine::MenuItem>(findVisible<MessageLayer>(), accept);
        return button ? Hands::find(*button) : std::nullopt;
    };
    for (int gifts = 0; gifts < 2; ++gifts)
    {
        if (const std::optional<engine::Point> button = m_player.ask(findFirst))
            tap(button->x, button->y);
        pass(1s);
    }
    back();
}

void Farmer::startAgain()
{
    m_player.restart(Player::Start::AtOnce);
    // Nothing to do but wait: doUntil answers "Try again" should loading the farm fail.
    doUntil([] {}, [] { return isOn<SceneTypeDefault>(); });
}

void Farmer::putAside()
{
    // The rest after this task compares what both sides make of the three hours away.
    m_player.leave(3h);
    doUntil([] {}, [] { return isOn<SceneTypeDefault>(); });
}
}

void Day::play() const
{
    Farmer(m_seed).spendTheDay();
}
