#pragma once

#include "Tests/Play/GameProcess.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Json.h"

#include <chrono>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

class GameServer;

/// The numbers of an item's objects on a farm, such as getFarm() or its "second_farm", in the farm's order.
std::vector<int> findObjects(const Json& farm, int itemId);

/// Plays the whole game as on a phone, with the local server, and does what a player does. The game has a process, a
/// device folder and a server of its own, and time goes on only with what the player does.
///
/// What can't be done ends the play: the failure names what stands on the screen instead, and a picture of it is left.
/// The game's log stays in build/plays. The play fails also by what it didn't announce there: an error, a missing
/// picture, text, layout, sound or script, a sanitizer's report, a bad end.
class Player
{
public:
    enum class Start
    {
        OnTheFarm, ///< logged in, and the farm is loaded
        AtOnce     ///< on a new phone, after the first frame
    };
    /// Starts the game on the sample farm with changes, such as R"({"storage": {"2004": 4}})". Another "level" needs
    /// its "experience" beside it, or the first harvest leads to the level that belongs to that.
    explicit Player(const std::string& farmChanges = "", Start start = Start::OnTheFarm);
    /// Ends the game as a player does.
    ~Player();
    Player(const Player&) = delete;
    Player& operator=(const Player&) = delete;

    // The screen. A place is a text on it, whole or in part, or the tag of a button or another node. The player waits
    // until it is there and rests, and touches its middle: what covers it gets the touch. Of several the topmost
    // counts.

    void tap(const std::string& text);
    void tap(int tag);
    template <class Tag, class = std::enable_if_t<std::is_enum_v<Tag>>> void tap(Tag tag)
    {
        tap(static_cast<int>(tag));
    }
    /// One of the buttons of a list, by the name beside it.
    void tapBeside(const std::string& name, const std::string& caption);
    /// The price beside the name, whatever it is.
    void buy(const std::string& name) { tapBeside(name, ""); }
    /// Something on the farm, by its number there, which findObject() tells. The player touches its middle or, where
    /// something else stands in front of that, a part that is seen.
    void tapObject(int objectId);
    /// Its middle.
    engine::Point getPlace(int objectId);
    /// Pixels of the usual surface, 1280 x 720, from its top left.
    void tap(float x, float y);
    /// One finger that rests there for so long.
    void hold(float x, float y, std::chrono::duration<double> time);
    /// One finger from place to place, until it lifts at the last one.
    void drag(const std::vector<engine::Point>& way);
    /// Two fingers whose distance grows by the factor.
    void pinch(float x, float y, float factor);
    /// Into the field that has the keyboard.
    void type(const std::string& text);
    /// The phone's back key.
    void back();

    /// Whether the last frame shows the text, whole or as a part of one.
    bool sees(const std::string& text);
    /// Leaves the last frame as NAME.png in build/pictures.
    void look(const std::string& name);

    // Time

    /// A text, a tag, or a lambda without captures, which looks into the game and answers whether it is so.
    template <class T> void waitFor(const T& what)
    {
        if constexpr (std::is_invocable_v<T>)
            waitUntil(m_game->ask([] { return Hands::get().runUntil(T(), Hands::patience); }));
        else if constexpr (std::is_enum_v<T> || std::is_integral_v<T>)
            m_game->ask([](int tag) { Hands::get().waitForPlace(tag); }, static_cast<int>(what));
        else
            m_game->ask([](const std::string& text) { Hands::get().waitForPlace(text); }, std::string(what));
    }
    /// The game goes on for so long, all at once, and so does the server.
    void pass(std::chrono::duration<double> time);
    /// The phone is put aside for so long.
    void leave(std::chrono::duration<double> time);
    /// Ends the game and starts it again, on the same phone and server.
    void restart(Start start = Start::OnTheFarm);
    /// The phone ends the game without a word, and the player starts it again.
    void kill();
    void waitForFarm();

    // Behind the screen

    /// What a lambda without captures finds in the game: plain data, a text, or a list of these. Further arguments are
    /// handed to it.
    template <class F, class... A> auto ask(F look, const A&... arguments) { return m_game->ask(look, arguments...); }

    /// What the server got of the last farm action of this method, such as "add_plant". Waits until it has come.
    Json saved(const std::string& method);
    /// The farm actions that the server got since the last time, each with its "method" and "data".
    std::vector<Json> takeSaved();

    /// The player's farm as the server remembers it, such as getFarm()["storage"]["2004"].
    Json getFarm();
    /// The first object there of an item, with its number in "oid". One that was just bought is there after
    /// saved("add_object").
    Json findObject(int itemId);

    enum class Server
    {
        Well,
        Slow, ///< each answer takes 5 seconds
        Cut,  ///< each answer ends in its middle
        Away  ///< nobody answers
    };
    void setServer(Server state);
    /// For answers of its own.
    GameServer& getServer();

    /// The farm's grid holds exactly what stands there. Every play ends with this.
    void checkFarm();

    /// What the game has asked of its Java side since the last time, as "NQMUtils.openURL(https://…)".
    std::vector<std::string> takeCalls();

    /// The log must have a line with this text, and it is no fault that it has.
    void expectInLog(const std::string& text);
    /// The log may have such lines.
    void allowInLog(const std::string& text);

private:
    struct State;

    explicit Player(std::unique_ptr<State> state);
    void start(Start start);
    void end();
    void waitUntil(bool hasCome);
    void checkLog();

    std::unique_ptr<State> m;
    std::unique_ptr<GameProcess> m_game;
};
