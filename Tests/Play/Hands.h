#pragma once

#include "Engine/Base/Geometry.h"
#include "Host/Phone.h"
#include "Tests/Play/GameProcess.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace engine
{
class Node;
}
class Window;

/// The player's eyes and hands, in the game's process: they see what the last frame drew, and touch the surface.
/// What can't be done is thrown, with what stands on the screen instead.
class Hands
{
public:
    /// Takes up the phone: a surface off screen, and Java.
    Hands(const GameProcess::Settings& settings, PlayTime& time);
    /// The only ones, while they are there.
    static Hands& get();

    void startGame();
    void endGame();
    /// Puts the phone aside for so many seconds.
    void leaveGame(double seconds);
    /// The phone takes the surface with all textures away while the game pauses.
    void loseSurface();
    /// The phone ends the game's activity, with its dialogs, and opens a new one while the process still lives.
    void loseActivity();

    // Time. Between two frames the game's work on other threads comes to an end, so that every run is the same.

    void runFrame(double seconds = 1.0 / 60);
    void waitForWork() const;
    /// At once, in larger steps the longer it is.
    void pass(double seconds);
    /// False when it hasn't come true after so many seconds.
    bool runUntil(const std::function<bool()>& isTrue, double seconds);

    // Places, in pixels of the usual surface from its top left, whatever its size is now. A text is a label's whole
    // one, else a part of one; a tag stands for a button before all else. Of several the topmost counts.

    std::optional<engine::Point> find(const std::string& text) const;
    std::optional<engine::Point> find(int tag) const;
    /// One of the buttons of a list, by the name that stands in the same cell.
    struct ButtonOf
    {
        std::string name;
        std::string caption; ///< empty for a price, whatever it is
    };
    std::optional<engine::Point> find(const ButtonOf& entry) const;
    /// The middle of a node, unless that lies outside.
    static std::optional<engine::Point> find(engine::Node& node);
    /// From corner to corner of the surface.
    static engine::Rect getSurface();
    /// A point of the game's world, unless it lies outside.
    static std::optional<engine::Point> toSurface(const engine::Point& world);
    /// Waits until it is there and rests.
    template <class T> engine::Point waitForPlace(const T& textOrTag)
    {
        std::optional<engine::Point> last;
        const auto rests = [&]
        {
            const std::optional<engine::Point> now = find(textOrTag);
            const bool isSame = now && last && *now == *last;
            last = now;
            return isSame;
        };
        if (!runUntil(rests, patience))
            failToFind(textOrTag);
        return *last;
    }

    void tap(const engine::Point& at);
    void hold(const engine::Point& at, double seconds);
    void drag(const std::vector<engine::Point>& way, phone::TouchPhase end = phone::TouchPhase::Ended);
    /// Two fingers that tap at once.
    void tapTwo(const engine::Point& first, const engine::Point& second);
    /// Two fingers whose distance grows by the factor.
    void pinch(const engine::Point& place, float factor);

    /// Every text on the screen, from the lowest to the topmost.
    std::vector<std::string> getTexts() const;
    /// The middle of each button.
    std::vector<engine::Point> getButtons() const;
    /// The middle of everything that was drawn, from the lowest to the topmost.
    std::vector<engine::Point> getPlaces() const;
    /// Of the last frame, as PNG.
    void savePicture(const std::string& path);

    /// What answers the back key, from the lowest to the topmost.
    static std::string getPanels();
    /// Processor time of the game's main thread, in milliseconds. It means something in builds without sanitizers.
    static double getThreadTime();

    static constexpr double patience = 20; ///< the game's seconds that a player waits for something

private:
    void letPass(double seconds);
    void reportRawKeys();
    void reportSlowness();
    [[noreturn]] void failToFind(const std::string& text) const;
    [[noreturn]] void failToFind(int tag) const;
    [[noreturn]] void failToFind(const ButtonOf& entry) const
    {
        failToFind((entry.caption.empty() ? "price" : entry.caption) + " of " + entry.name);
    }

    PlayTime& m_time;
    Window* m_window;
    std::vector<std::string> m_rawKeys; ///< already reported
    double m_threadTime = 0;            ///< at the end of the last frame
};
