/*
 * Plays the game round after round on damaged data and reports when the farm doesn't come back,
 * has lost an object, or an exception ends the round. Game lives in the test's process with the
 * server and the files; waitForFarm, startLoad and playDay run in the game's process, where
 * GameProcess::ask calls them. A round damages files or server answers, loads and plays, then ends
 * the damage and compares the farm's object numbers with those from before. The round's number
 * seeds the draws and picks both the load and the kind of lie.
 */
#include "Tests/Play/Liar.h"

#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CMPReader.h"
#include "Framework/Serialize/CSerializer.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Loading/NewLoadingSceneV2.h"
#include "Host/GameServer.h"
#include "Host/Phone.h"
#include "Tests/Play/GameProcess.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Json.h"
#include "Tests/Play/Lie.h"
#include "Tests/Support/CatalogueFile.h"

#include <gtest/gtest.h>
#include <sanitizer/common_interface_defs.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <memory>
#include <mutex>
#include <set>

namespace fs = std::filesystem;

namespace
{
constexpr int64_t firstMoment = 1'600'000'000'000'000; ///< microseconds
constexpr double frame = 0.2;                          ///< seconds: nobody looks
constexpr double patience = 40;                        ///< the game's seconds for a load
constexpr unsigned longestRound = 300;                 ///< real seconds, then the game hangs

enum class Load
{
    Light,
    Whole,
    Visit
};

// In the game's process

void passQuickly(double seconds)
{
    // A part of a frame counts as a whole one: 0.5 seconds take three frames, which are 0.6
    // seconds for the game.
    for (double left = seconds; left > 0; left -= frame)
        Hands::get().runFrame(frame);
}

bool isOnFarm()
{
    // A farm scene may exist while a load still runs, so the loading scene and the app's own
    // loading state are ruled out first.
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    return scene && scene->getTag() != NewLoadingSceneV2::sceneTag && !getApp()->isOnLoading() &&
           GameScene::hasInstance() && GameScene::sharedInstance()->isOnStage();
}

/// Answers what the game asks meanwhile. False when the farm doesn't come.
bool waitForFarm()
{
    constexpr int logInButton = 4;
    for (double left = patience; left > 0; left -= 1)
    {
        passQuickly(1);
        if (isOnFarm())
            return true;
        // At most one of these is tapped in each turn, since the places come from the last frame
        // and a tap may change the screen.
        for (const char* const button : {"Try again", "OK"})
            if (const auto place = Hands::get().find(std::string(button)))
            {
                Hands::get().tap(*place);
                break;
            }
        if (const auto place = Hands::get().find(logInButton))
            Hands::get().tap(*place);
    }
    return false;
}

void startLoad(Load load)
{
    if (load == Load::Light)
        getApp()->startLightLoad(false);
    else if (load == Load::Visit)
        GameUtil::visitNeighbor("juniper", false);
    else
        getApp()->startAnew();
}

/// Opens what players open each day, taps the farm here and there, presses a button of what has opened, and leaves each
/// panel by the back key.
void playDay(unsigned seed)
{
    constexpr int taps = 20;
    // Seeded by the round's number, so that a round played again draws the same numbers.
    std::mt19937 random(seed);
    Hands& hands = Hands::get();
    const auto tapButton = [&]
    {
        const std::vector<engine::Point> buttons = hands.getButtons();
        // Without buttons nothing is drawn, as the remainder by zero would be undefined.
        if (!buttons.empty())
            hands.tap(buttons[random() % buttons.size()]);
        passQuickly(1);
    };
    const auto leavePanels = []
    {
        // Twice, because the button pressed may have opened a second panel above the first.
        for (int i = 0; i < 2; ++i)
        {
            phone::pressBack();
            passQuickly(0.4);
        }
    };
    for (const int tag : {HUDTag::shop, HUDTag::barn, HUDTag::task, HUDTag::message, HUDTag::neighbor, HUDTag::giftBox})
        if (const auto place = hands.find(tag))
        {
            hands.tap(*place);
            passQuickly(1);
            tapButton();
            leavePanels();
        }
    for (int i = 0; i < taps; ++i)
    {
        // The point lies between 100 and 1179 across and between 100 and 619 down. Braces fix the
        // order of the two draws, across before down, which keeps the taps the same for a seed.
        hands.tap({static_cast<float>(100 + random() % 1080), static_cast<float>(100 + random() % 520)});
        passQuickly(1);
        tapButton();
        leavePanels();
    }
    passQuickly(3); // what was done is saved
}

/// Whoever takes too long tells where.
void watchTheClock()
{
    // The handler must be set in the game's process, as it is the game's stack that shows where it
    // hangs.
    std::signal(SIGALRM,
                [](int)
                {
#if __has_feature(address_sanitizer)
                    __sanitizer_print_stack_trace();
#endif
                    std::abort();
                });
    // A new alarm replaces the one before, so each start and each round has the full time for
    // itself.
    alarm(longestRound);
}

/// The files that the game reads, on a phone of its own. Lies in them last until they are taken back.
class ReadFiles
{
public:
    /// All files below these folders.
    explicit ReadFiles(std::vector<fs::path> folders) : m_folders(std::move(folders)) {}

    /// One lie in each of so many files. Says which.
    std::string lieInFiles(int count, std::mt19937& random)
    {
        // The files are looked for at the first lie, not in the constructor, because Game makes
        // this object before it has copied the app's folder. The list is then kept for later
        // rounds.
        if (m_files.empty())
            findFiles();
        std::string lies;
        for (int i = 0; i < count && !m_files.empty(); ++i)
            lies += lieIn(m_files[random() % m_files.size()], 1, random);
        return lies;
    }
    /// In the catalogue, which is read when the whole game loads.
    std::string lieInCatalogue(const fs::path& folder, std::mt19937& random)
    {
        constexpr int liesInCatalogue = 300;
        std::string lies;
        for (const char* const name : {"storeorig.json", "storyorig.json", "storelang.json"})
            if (fs::exists(folder / name))
                lies += lieIn(folder / name, liesInCatalogue, random);
        return lies;
    }
    void takeLiesBack()
    {
        for (const auto& [path, bytes] : m_originals)
            write(path, bytes);
        // Forgotten once written, so that a later call doesn't put old bytes over what has changed
        // since.
        m_originals.clear();
    }

private:
    void findFiles()
    {
        // The catalogue in conf_data is left out here, as lieInCatalogue takes care of it.
        for (const fs::path& folder : m_folders)
            for (const auto& entry : fs::recursive_directory_iterator(folder))
                for (const char* const type : {".ccbi", ".json", ".plist", ".ccb"})
                    if (entry.path().extension() == type &&
                        entry.path().string().find("conf_data") == std::string::npos)
                        m_files.push_back(entry.path());
        // Directories are listed in no fixed order; without sorting, the same seed would pick
        // other files.
        std::sort(m_files.begin(), m_files.end());
    }

    std::string lieIn(const fs::path& path, int count, std::mt19937& random)
    {
        const std::string original = read(path);
        std::string bytes = original;
        std::string lies;
        // Each format is damaged in its own way, and count matters to JSON files alone. By their
        // names, "storeorig.json" is deciphered, changed and enciphered again, while
        // "storelang.json" is changed as it stands.
        if (path.extension() == ".ccbi")
            lies = lieInLayout(bytes, random);
        else if (path.extension() != ".json")
            lies = tellLieInPropertyList(bytes, random);
        else if (path.filename().string().ends_with("orig.json"))
        {
            std::string document = decipher(bytes);
            lies = tellLies(document, count, random);
            bytes = encipher(document);
        }
        else
            lies = tellLies(bytes, count, random);
        if (lies.empty())
            return {};
        // A file can be drawn twice in a round. Then emplace keeps the first entry, the true
        // bytes, where an assignment would keep those with the first lie in them.
        m_originals.emplace(path, original);
        write(path, bytes);
        return '\n' + path.parent_path().filename().string() + '/' + path.filename().string() + lies;
    }

    /// Layouts are MessagePack.
    static std::string lieInLayout(std::string& bytes, std::mt19937& random)
    {
        // Goes from MessagePack to JSON, tells one lie there and packs the result again. The bytes
        // are replaced at the very end, so on an early return they are as before, and lieIn writes
        // nothing.
        Zentik::CMPReader packed;
        if (!packed.parse(bytes.data(), bytes.size()))
            return {};
        Zentik::CSerializer serializer;
        size_t size = 0;
        const std::unique_ptr<char[]> json(serializer.writeToJSON(packed.getRootDataObject(), size));
        std::string document(json.get(), size - 1);
        const std::string lie = tellLies(document, 1, random);
        Zentik::CJSONReader changed;
        if (lie.empty() || !changed.parse(document.data(), document.size()))
            return {};
        const std::unique_ptr<char[]> result(serializer.writeToMsgPack(changed.getRootDataObject(), size));
        bytes.assign(result.get(), size - 1);
        return lie;
    }

    static std::string read(const fs::path& path)
    {
        std::ifstream file(path, std::ios::binary);
        return {std::istreambuf_iterator<char>(file), {}};
    }
    /// A new file: the old one may be shared.
    static void write(const fs::path& path, const std::string& bytes)
    {
        // The app's folder consists of hard links to the content folder. Writing in place would
        // change the content itself; removing the file cuts just this link.
        fs::remove(path);
        std::ofstream(path, std::ios::binary) << bytes;
    }

    std::vector<fs::path> m_folders;
    std::vector<fs::path> m_files;
    std::map<fs::path, std::string> m_originals;
};

/// The numbers of what stands on the player's farms.
std::set<int64_t> readObjects(const fs::path& path)
{
    std::ifstream file(path);
    const Json farm = Json::parse({std::istreambuf_iterator<char>(file), {}});
    std::set<int64_t> objects;
    // A player without a second farm needs no check: the lookups give an empty value, whose first
    // element is missing, and the loop ends at once.
    for (const Json& map : {farm["map"]["map"], farm["second_farm"]["map"]["map"]})
        for (int i = 0; const Json object = map[i]; ++i)
            objects.insert(object["oid"].number());
    return objects;
}

/// The game, its phone and a server that lies.
class Game
{
public:
    // The server's clock runs on the same time as the game, turned from microseconds into
    // milliseconds: 1'600'000'000'000'000 becomes 1'600'000'000'000.
    Game(const fs::path& folder, unsigned seed)
        : m_folder(folder), m_time(PlayTime::open((folder / "time").string(), firstMoment)), m_random(seed),
          m_server({.folder = CONTENT_FOLDER "/server",
                    .clock = [this] { return m_time.now / 1000; },
                    .farm = (folder / "farm.json").string(),
                    .edit = [this](const std::string& name, std::string& body) { edit(name, body); }})
    {
        m_server.answer("/publisher.php", {});
        fs::copy(CONTENT_FOLDER "/app", folder / "app",
                 fs::copy_options::recursive | fs::copy_options::create_hard_links);
    }

    /// The player starts the game anew. False when the farm doesn't come.
    bool start()
    {
        // Lies end first, so that the new process loads true files and answers. The old process is
        // dropped before the new one is made, since make_unique alone would build the second while
        // the first still holds the same folders.
        m_isLying = false;
        m_files.takeLiesBack();
        m_process.reset();
        m_process = std::make_unique<GameProcess>(
            GameProcess::Settings{(m_folder / "app").string(), (m_folder / "phone").string(), m_server.getUrl(),
                                  (m_folder / "time").string(), (m_folder / "log").string()});
        const auto startGame = [](const std::string& picture)
        {
            watchTheClock();
            Hands::get().startGame();
            const bool hasCome = waitForFarm();
            if (!hasCome)
                Hands::get().savePicture(picture);
            return hasCome;
        };
        return m_process->ask(startGame, (m_folder / "stuck.png").string());
    }

    /// What went wrong, or "".
    std::string playRound(unsigned seed)
    {
        // Five loads and two kinds of lie repeat after ten numbers. A number ending in 1 loads the
        // whole game with lies in the catalogue, one ending in 6 loads it with lies from the
        // server.
        constexpr Load loads[] = {Load::Light, Load::Whole, Load::Light, Load::Visit, Load::Light};
        const Load load = loads[seed % std::size(loads)];
        startLying(load, seed);
        const auto loadAndPlay = [](Load kind, unsigned number)
        {
            watchTheClock();
            startLoad(kind);
            const bool hasCome = waitForFarm();
            if (hasCome)
                playDay(number);
            return hasCome;
        };
        const std::set<int64_t> before = readObjects(m_folder / "farm.json");
        try
        {
            const bool hasCome = m_process->ask(loadAndPlay, load, seed);
            m_isLying = false;
            m_files.takeLiesBack();
            const std::set<int64_t> after = readObjects(m_folder / "farm.json");
            // New objects are fine, as the player may have gained some; just the missing ones
            // count.
            for (const int64_t object : before)
                if (!after.contains(object))
                    return "the farm has lost the object " + std::to_string(object);
            // A load that fails on lies is no problem yet. It becomes one if a fresh start on true
            // data doesn't bring the farm either.
            return hasCome || start() ? "" : "the farm doesn't come back";
        }
        catch (const std::exception& problem)
        {
            // The lies may still be in force here; play calls start after every problem, which
            // ends them.
            return problem.what();
        }
    }

    std::string getLies()
    {
        const std::scoped_lock guard(m_lock);
        return m_lies;
    }

private:
    /// By turns in the phone's files and in the server's answers.
    void startLying(Load load, unsigned seed)
    {
        constexpr int filesAtOnce = 150;
        // The server's thread may be in edit at this moment, drawing from the same random numbers
        // and adding to the same text.
        const std::scoped_lock guard(m_lock);
        // Seeded anew for each round, so its lies don't depend on the rounds before.
        m_random.seed(seed);
        m_lies.clear();
        if (load == Load::Whole && seed % 2)
            m_lies = m_files.lieInCatalogue(m_folder / "phone/Resources/conf_data", m_random);
        else if (seed % 2)
            m_lies = m_files.lieInFiles(filesAtOnce, m_random);
        else
            m_isLying = true;
    }

    /// On the server's thread.
    void edit(const std::string& name, std::string& body)
    {
        if (!m_isLying || name.starts_with("/static") || name.starts_with("/log"))
            return;
        // A body of 2000 bytes is given one lie, one of 2001 bytes twenty.
        constexpr size_t longBody = 2000;
        const std::scoped_lock guard(m_lock);
        if (const std::string lies = tellLies(body, body.size() > longBody ? 20 : 1, m_random); !lies.empty())
            m_lies += '\n' + name + lies;
    }

    // Stands before m_files, whose folders are made from it, as members are built in the order of
    // their declaration.
    const fs::path m_folder;
    ReadFiles m_files{{m_folder / "app/layouts", m_folder / "phone/Resources"}};
    PlayTime& m_time;
    // Atomic, because edit looks at it before it takes the lock.
    std::atomic<bool> m_isLying = false;
    std::mutex m_lock; ///< guards the next two
    std::mt19937 m_random;
    std::string m_lies;
    // Declared after all that its callbacks use, so it is made after them and destroyed before
    // them. The process comes last and goes first, while its server is still there.
    GameServer m_server;
    std::unique_ptr<GameProcess> m_process;
};
}

void Liar::play() const
{
    const fs::path folder = fs::path(SOURCE_FOLDER) / "build/plays" / ("Liar.Seed" + std::to_string(seed));
    // Nothing of an earlier run with this seed may remain, or the round would begin from another
    // farm.
    fs::remove_all(folder);
    fs::create_directories(folder / "phone");
    std::ofstream(folder / "phone/device-account"); // has logged in before

    Game game(folder, seed);
    ASSERT_TRUE(game.start());
    for (int round = 0; round < rounds; ++round)
    {
        // Seed 3 and round 7 give 300007. Numbers of neighbouring seeds don't meet while there are
        // at most 100'000 rounds.
        const unsigned number = seed * 100'000 + static_cast<unsigned>(round);
        const std::string problem = game.playRound(number);
        std::cout << number << ' ' << problem << std::endl;
        if (problem.empty())
            continue;
        ADD_FAILURE() << "round " << number << ": " << problem << game.getLies();
        // After a problem the process may be dead or stuck, so the next round gets a new one. If
        // even that doesn't reach the farm, further rounds would tell nothing.
        ASSERT_TRUE(game.start());
    }
}
