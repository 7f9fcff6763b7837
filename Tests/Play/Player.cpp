/*
 * Leads a game from the test's side: State holds the folder, the clock, the server and what is
 * known of the log, and a GameProcess runs the game itself. What concerns the screen goes through
 * ask(), which runs a function in the game's process and brings its result back; the server and
 * its farm file are looked at from here. The game can be ended, killed and started again while
 * State stays, so the farm and the time go on. The destructor ends the game and then judges the
 * log.
 */
#include "Tests/Play/Player.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Loading/NewLoadingSceneV2.h"
#include "Host/GameServer.h"
#include "Host/Phone.h"
#include "Tests/Support/GridCheck.h"

#include <gtest/gtest.h>

#include <exception>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <sstream>
#include <sys/file.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace
{
// Where the clock of each play begins. The server gets it in milliseconds: 1'600'000'000'000'000 /
// 1000 = 1'600'000'000'000.
constexpr int64_t firstMoment = 1'600'000'000'000'000; ///< microseconds
constexpr double saveStep = 0.5;                       ///< seconds between two looks for what was saved
// 240 steps of 0.5 s make two minutes of the game's time.
constexpr int savePatience = 240;                      ///< such steps

std::string getPlayName()
{
    const testing::TestInfo* const test = testing::UnitTest::GetInstance()->current_test_info();
    return test ? std::string(test->test_suite_name()) + "." + test->name() : "play";
}

/// A second player would wait forever for the folder that the first one of the same play holds.
class OnlyPlayer
{
public:
    // Throws instead of waiting: flock() belongs to the opened file, so a second opening in the
    // same process would be kept out by the first, which can't end meanwhile.
    OnlyPlayer()
    {
        if (s_isThere)
            throw std::logic_error("a Player is still alive in this play: end it before the next one, or restart() it");
        s_isThere = true;
    }
    ~OnlyPlayer() { s_isThere = false; }
    OnlyPlayer(const OnlyPlayer&) = delete;
    OnlyPlayer& operator=(const OnlyPlayer&) = delete;

private:
    static inline bool s_isThere = false;
};

/// Empty at first. When the same play runs already, such as by hand beside the whole suite, this waits for its end.
class PlayFolder
{
public:
    explicit PlayFolder(const fs::path& path)
    {
        fs::create_directories(path);
        // Closed when another program is started from here, or that one would hold the lock on
        // after this play has ended.
        m_file = ::open(path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
        // Only then is the folder emptied: before, it may still belong to a running play.
        flock(m_file, LOCK_EX);
        for (const fs::directory_entry& old : fs::directory_iterator(path))
            fs::remove_all(old.path());
        fs::create_directory(path / "phone");
    }
    // Closing the file also lets go of the lock.
    ~PlayFolder() { ::close(m_file); }
    PlayFolder(const PlayFolder&) = delete;
    PlayFolder& operator=(const PlayFolder&) = delete;

private:
    int m_file = -1;
};

/// What is logged as an error in every play, and is none.
constexpr const char* harmless[] = {
    "Failed on try to load localizations",  // nothing is in the cache on the first start
    "startLightLoad meet ongoing loader 1", // back after a long time, while a farm loads anyway
};

/// Whether a line of the log tells of a fault.
bool isError(const std::string& line)
{
    // These come first, since such lines would count as errors by the signs below.
    for (const char* const text : harmless)
        if (line.find(text) != line.npos)
            return false;
    if (line.starts_with("E "))
        return true;
    for (const char* const sign :
         {"[ LogError ", "[ LogFatal ", "Sanitizer: ", "Lua: error: ", "runtime error: ", "Exception in thread"})
        if (line.find(sign) != line.npos)
            return true;
    return false;
}

/// Whatever the player did, the farm's grid must hold exactly what stands there.
std::string findFarmFault()
{
    GameMap* const map = GameScene::hasInstance() ? mapOnScreen() : nullptr;
    // While the map loads or something is being moved, the grid isn't judged, and the answer is
    // "".
    const bool isAtRest = map && map->isLoadCompleted() && map->getState() == GameMapState_normal &&
                          !map->getMovingObj() && !map->getFloatingObj() && map->getMainMapArea();
    return isAtRest ? findGridFault(*map) : "";
}

// A place where a touch finds this object and not one in front of it. The middle is tried first,
// then points at 60 % of the way to each of the four corners. When all are covered it is the
// middle after all, and the tap may hit something else.
engine::Point chooseSeenPlace(AreaBase& object)
{
    constexpr float towardsCorner = 0.6f;
    constexpr int corners = 4;
    GameMap* const map = mapOf(&object);
    const engine::Point middle = object.convertToWorldSpace({});
    const auto isSeen = [&](const engine::Point& place)
    { return map && map->getTouchedAreaBase(place.x, place.y, "", false) == &object; };
    for (int i = 0; i < corners && !isSeen(middle); ++i)
    {
        const engine::Point place = object.convertToWorldSpace(object.getVertexToDraw(i) * towardsCorner);
        if (isSeen(place))
            return place;
    }
    return middle;
}

// In the game's process. For a touch, the farm may be moved once to bring the object onto the
// screen; otherwise an object off the screen is an error straight away.
engine::Point findObject(int id, bool isToBeTouched)
{
    AreaBase* const object = AreaBaseManager::sharedInstance(0)->getAreaBaseWithoutCreating(id);
    if (!object)
        throw std::runtime_error("there is no object " + std::to_string(id) + " on the farm");
    const auto find = [&]
    { return Hands::toSurface(isToBeTouched ? chooseSeenPlace(*object) : object->convertToWorldSpace({})); };
    if (isToBeTouched && !find())
    {
        // On a smaller screen the player moves the farm.
        sceneMoveToNode(object, 0.5f, 0.5f, 0, 0);
        Hands::get().runFrame();
    }
    // Asked again, because the farm may have moved since.
    const auto place = find();
    return place ? *place : throw std::runtime_error("object " + std::to_string(id) + " isn't on the screen");
}
}

std::vector<int> findObjects(const Json& farm, int itemId)
{
    std::vector<int> found;
    const Json objects = farm["map"]["map"];
    // An index past the end gives a value that counts as false, which ends the loop.
    for (int i = 0; const Json object = objects[i]; ++i)
        if (object["itemid"] == itemId)
            found.push_back(static_cast<int>(object["oid"].number()));
    return found;
}

struct Player::State
{
    // The server's functions hold on to this State, so it must not change its address: Player
    // keeps it behind a pointer and moves only that.
    explicit State(const std::string& farmChanges)
        : time(PlayTime::open((folder / "time").string(), firstMoment)),
          server({.folder = CONTENT_FOLDER "/server",
                  .clock = [this] { return time.now / 1000; },
                  .farm = (folder / "farm.json").string(),
                  .farmChanges = farmChanges,
                  .mayAnswer =
                      [this](const std::string& url)
                  {
                      // The Java side waits for the publisher's.
                      return time.mayAnswer || url.starts_with("/publisher.php");
                  },
                  .onHold =
                      [this](int held, int64_t next)
                  {
                      // In this order a frame never takes an answer on its way for one that is held back.
                      time.heldAnswers = 0;
                      // Set while heldAnswers is 0, so whoever sees a count above 0 finds the
                      // moment that belongs to it.
                      time.nextAnswer = next;
                      time.heldAnswers = held;
                  }})
    {
        // The publisher has a server of its own, which is there whatever becomes of the game's.
        server.answer("/publisher.php", {});
    }

    // The order of these members matters. A second player must fail before it waits for the
    // folder, and the folder must be locked and emptied before the clock and the farm are put into
    // it. They go in reverse, so the server is gone before the clock that it reads.
    const OnlyPlayer onlyPlayer{};
    const fs::path folder = fs::path(SOURCE_FOLDER) / "build/plays" / getPlayName();
    const PlayFolder ownFolder{folder};
    PlayTime& time;
    GameServer server;
    std::map<std::string, Json> saved{}; ///< the last of each method
    std::vector<std::string> expectedInLog{};
    std::vector<std::string> allowedInLog{};
    // Lets the destructor tell an exception that ends this play from one that was under way before
    // it.
    int exceptionsAtStart = std::uncaught_exceptions();
};

Player::Player(std::unique_ptr<State> state) : m(std::move(state)) {}

// Where the farm doesn't come, the destructor tells why: it runs once the other constructor is done.
Player::Player(const std::string& farmChanges, Start start) : Player(std::make_unique<State>(farmChanges))
{
    if (start == Start::OnTheFarm)
        std::ofstream(m->folder / "phone/device-account"); // has logged in before
    this->start(start);
}

// No exception may leave a destructor, so a bad end becomes a failure of the test. The log is read
// after the game's end, when its last lines are there as well. The phone's files are removed
// without regard to errors; the log and the farm stay for a look.
Player::~Player()
{
    try
    {
        // A picture only when the play is ended by an exception, and before end(), as there is no
        // screen to look at later.
        if (m_game && std::uncaught_exceptions() > m->exceptionsAtStart)
        {
            const std::string picture = "failed-" + getPlayName();
            look(picture);
            std::cerr << "The player's last sight: build/pictures/" << picture << ".png\n";
        }
        if (m_game)
            end();
    }
    catch (const std::exception& problem)
    {
        ADD_FAILURE() << problem.what();
    }
    checkLog();
    std::error_code ignored;
    fs::remove_all(m->folder / "phone", ignored);
}

// Each game gets the same phone folder, server and clock, so a later one finds what an earlier one
// has stored. Unless it starts on the farm, this returns without waiting for any screen.
void Player::start(Start start)
{
    m_game = std::make_unique<GameProcess>(GameProcess::Settings{CONTENT_FOLDER "/app", (m->folder / "phone").string(),
                                                                 m->server.getUrl(), (m->folder / "time").string(),
                                                                 (m->folder / "log").string()});
    ask([] { Hands::get().startGame(); });
    if (start == Start::OnTheFarm)
        waitForFarm();
}

void Player::waitForFarm()
{
    const auto isFarmOnStage = []
    {
        const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
        // No scene at all counts as loading, as in the first moments after the start.
        const bool isLoading = !scene || scene->getTag() == NewLoadingSceneV2::sceneTag;
        return !isLoading && GameScene::hasInstance() && GameScene::sharedInstance()->isOnStage();
    };
    waitFor(isFarmOnStage);
}

// The farm is checked first, while the game can still answer. Throws when the process ends with a
// problem.
void Player::end()
{
    checkFarm();
    ask([] { Hands::get().endGame(); });
    const std::string problem = m_game->waitForEnd();
    if (!problem.empty())
        throw std::runtime_error("the game ended badly: " + problem);
}

// For a game in good order: when its end goes wrong, end() throws and no new one is started.
void Player::restart(Start start)
{
    end();
    this->start(start);
}

// Without a check of the farm or an orderly end. The old game is let go before start() makes the
// next one, as both would use the same folder.
void Player::kill()
{
    m_game.reset();
    start(Start::OnTheFarm);
}

// The screen

void Player::tap(const std::string& text)
{
    // The function captures nothing, here as elsewhere: it runs in another process, and what it
    // needs is sent along as arguments.
    ask([](const std::string& place) { Hands::get().tap(Hands::get().waitForPlace(place)); }, text);
}

void Player::tap(int tag)
{
    ask([](int place) { Hands::get().tap(Hands::get().waitForPlace(place)); }, tag);
}

void Player::tapBeside(const std::string& name, const std::string& caption)
{
    ask(
        [](const std::string& entry, const std::string& button) {
            Hands::get().tap(Hands::get().waitForPlace(Hands::ButtonOf{entry, button}));
        },
        name, caption);
}

void Player::tapObject(int objectId)
{
    // The colons are needed: without them the name would mean Player::findObject(), which looks
    // for an item in the server's farm.
    const engine::Point place = ask([](int id) { return ::findObject(id, true); }, objectId);
    tap(place.x, place.y);
}

// The object's middle, whether or not something covers it. Doesn't move the farm, so it throws
// when that place is off the screen.
engine::Point Player::getPlace(int objectId)
{
    return ask([](int id) { return ::findObject(id, false); }, objectId);
}

void Player::tap(float x, float y)
{
    ask([](float toX, float toY) { Hands::get().tap({toX, toY}); }, x, y);
}

void Player::hold(float x, float y, std::chrono::duration<double> time)
{
    ask([](float atX, float atY, double seconds) { Hands::get().hold({atX, atY}, seconds); }, x, y, time.count());
}

void Player::drag(const std::vector<engine::Point>& way)
{
    ask([](const std::vector<engine::Point>& places) { Hands::get().drag(places); }, way);
}

void Player::pinch(float x, float y, float factor)
{
    ask([](float atX, float atY, float growth) { Hands::get().pinch({atX, atY}, growth); }, x, y, factor);
}

void Player::type(const std::string& text)
{
    // The frame lets the game deal with the letters before the play goes on; back() does the same
    // for its key.
    ask(
        [](const std::string& letters)
        {
            phone::type(letters);
            Hands::get().runFrame();
        },
        text);
}

void Player::back()
{
    ask(
        []
        {
            phone::pressBack();
            Hands::get().runFrame();
        });
}

// Looks once and doesn't wait, unlike tap().
bool Player::sees(const std::string& text)
{
    return ask([](const std::string& place) { return Hands::get().find(place).has_value(); }, text);
}

void Player::look(const std::string& name)
{
    ask([](const std::string& path) { Hands::get().savePicture(path); },
        SOURCE_FOLDER "/build/pictures/" + name + ".png");
}

// Time

void Player::waitUntil(bool hasCome)
{
    if (!hasCome)
        throw std::runtime_error("what the play waits for doesn't come");
}

void Player::pass(std::chrono::duration<double> time)
{
    ask([](double seconds) { Hands::get().pass(seconds); }, time.count());
}

void Player::leave(std::chrono::duration<double> time)
{
    ask([](double seconds) { Hands::get().leaveGame(seconds); }, time.count());
}

// Behind the screen

Json Player::saved(const std::string& method)
{
    // Looks before it waits, so an action that has come already is returned at once. Of several
    // with one method the last counts. It is remembered, and asking again gives the same data
    // until a newer action comes. What a play has fetched itself with takeSaved() isn't found
    // here.
    for (int step = 0; step < savePatience; ++step)
    {
        for (const Json& action : takeSaved())
            m->saved[action["method"].text()] = action["data"];
        const auto found = m->saved.find(method);
        if (found != m->saved.end())
            return found->second;
        pass(std::chrono::duration<double>(saveStep));
    }
    std::string message = "the server never got \"" + method + "\", but:";
    for (const auto& [other, data] : m->saved)
        message += " \"" + other + "\"";
    throw std::runtime_error(message);
}

std::vector<Json> Player::takeSaved()
{
    std::vector<Json> actions;
    for (const GameServer::Request& request : m->server.takeRequests())
    {
        // Other requests are dropped here, not kept for later.
        if (request.method != "POST" || request.body.find("\"execute_batch\"") == std::string::npos)
            continue;
        // The farm actions are queued in the second entry of "data", and one request may bring
        // several.
        const Json queue = Json::parse(request.body)["data"][1]["queue"];
        for (int i = 0; const Json action = queue[i]; ++i)
            actions.push_back(action);
    }
    return actions;
}

Json Player::getFarm()
{
    // Read anew each time, so it shows what the server has written by now, not what the game
    // holds.
    std::ifstream file(m->folder / "farm.json");
    return Json::parse({std::istreambuf_iterator<char>(file), {}});
}

Json Player::findObject(int itemId)
{
    const Json objects = getFarm()["map"]["map"];
    int i = 0;
    // Stops at the first match or past the last object; then the result counts as false, which the
    // caller has to check.
    while (objects[i] && !(objects[i]["itemid"] == itemId))
        ++i;
    return objects[i];
}

void Player::setServer(Server state)
{
    // Picked by the number of the state, so these must stand in the order in which Server declares
    // its values: 0 answers well, 1 is slow, and so on.
    const GameServer::Answer answers[] = {
        {.times = 0},                                    // Well
        {.delay = 5000},                                 // Slow
        {.ending = GameServer::Ending::Cut},             // Cut
        {.body = "", .ending = GameServer::Ending::Cut}, // Away
    };
    m->server.answer("", answers[static_cast<int>(state)]);
}

GameServer& Player::getServer()
{
    return m->server;
}

void Player::checkFarm()
{
    // Notes a failure and lets the play go on.
    EXPECT_EQ(ask([] { return findFarmFault(); }), "");
}

std::vector<std::string> Player::takeCalls()
{
    return ask([] { return phone::takeCalls(); });
}

void Player::expectInLog(const std::string& text)
{
    m->expectedInLog.push_back(text);
}

void Player::allowInLog(const std::string& text)
{
    m->allowedInLog.push_back(text);
}

// An expected text does two things: it must occur, and the lines that hold it are no faults. An
// allowed one only excuses its lines. With "lost" expected, a line "E lost" is fine, but a log
// without it fails.
void Player::checkLog()
{
    std::ifstream log(m->folder / "log");
    std::vector<bool> isThere(m->expectedInLog.size());
    std::ostringstream errors;
    for (std::string line; std::getline(log, line);)
    {
        bool isExpected = false;
        for (size_t i = 0; i < isThere.size(); ++i)
            if (line.find(m->expectedInLog[i]) != line.npos)
                isExpected = isThere[i] = true;
        for (const std::string& text : m->allowedInLog)
            isExpected = isExpected || line.find(text) != line.npos;
        if (!isExpected && isError(line))
            errors << line << '\n';
    }
    if (!errors.str().empty())
        ADD_FAILURE() << "faults in " << (m->folder / "log").string() << ":\n" << errors.str();
    for (size_t i = 0; i < isThere.size(); ++i)
        EXPECT_TRUE(isThere[i]) << "the log lacks \"" << m->expectedInLog[i] << '"';
}
