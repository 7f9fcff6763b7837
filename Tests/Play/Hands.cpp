/*
 * Acts as the phone's user inside the game's process: it moves the time on, draws frames, touches
 * the surface and searches what is drawn for texts, tags and buttons. Every frame goes through
 * runFrame, which lets background work finish before and after the clock moves, and then draws.
 * Places come in and go out as on the usual screen and are converted to the real one in between.
 * There is one object for the whole process, and it must be made before get is called.
 */
#include "Tests/Play/Hands.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Control.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Java.h"
#include "Engine/Platform/Log.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Host/Phone.h"
#include "Host/VirtualMachine.h"
#include "Host/Window.h"
#include "Library/Threading/QMThreadPool.h"

#include <algorithm>
#include <cctype>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <thread>
#include <typeinfo>

using namespace engine;
using phone::TouchPhase;

namespace
{
constexpr double frameSeconds = 1.0 / 60;
constexpr unsigned framesBetweenReports = 15;
constexpr double longFrame = 30; ///< milliseconds of the main thread

/// Pixels. With PLAY_SURFACE=960x720 in the environment, the plays run on a screen of that size.
struct Surface
{
    int width = 1280;
    int height = 720;

    Point middle() const { return Point(static_cast<float>(width), static_cast<float>(height)) / 2; }
    /// Of what the game draws.
    float scale() const { return std::min(static_cast<float>(width) / 960, static_cast<float>(height) / 640); }
};

Surface chooseSurface()
{
    Surface surface;
    // What can't be read keeps its usual value: "960" alone changes the width and leaves the
    // height at 720.
    if (const char* const wanted = std::getenv("PLAY_SURFACE"))
        std::sscanf(wanted, "%dx%d", &surface.width, &surface.height);
    return surface;
}

const Surface surface = chooseSurface();
const Surface usual;

/// Plays name places on the usual screen. Others show the same panels around their middle, larger or smaller.
Point move(const Point& place, const Surface& from, const Surface& to)
{
    // A place keeps its direction from the middle, and its distance grows with the scale. For
    // 960x720 the scale is 1 instead of 1.125, so (865, 360), which is 225 right of the usual
    // middle, becomes (680, 360), 200 right of the new one.
    return to.middle() + (place - from.middle()) * (to.scale() / from.scale());
}

void touch(TouchPhase phase, int finger, const Point& place)
{
    const Point at = move(place, usual, surface);
    phone::touch(phase, finger, at.x, at.y);
}

Hands* hands = nullptr;

/// Calls the function with each node that the last frame drew, from the lowest to the topmost.
template <class F> void forEachShown(const F& function)
{
    std::vector<Node*> found;
    const std::function<void(Node*)> collect = [&](Node* node)
    {
        // An order of 0 means that the last frame didn't draw the node. Its children are then left
        // out with it.
        if (!node || !node->isShown() || !node->getDrawingOrder())
            return;
        found.push_back(node);
        for (Object* const child : *node->getChildren())
            collect(static_cast<Node*>(child));
    };
    Director* const director = Director::instance();
    // The notification node and the constant layer lie outside the scene's tree. Those that don't
    // exist are null, which collect accepts.
    for (Node* const top : {static_cast<Node*>(director->getRunningScene()), director->getNotificationNode(),
                            director->getConstantLayer()})
        collect(top);
    // Sorted across all three trees, so a search that keeps its last match gets the topmost. Nodes
    // of equal order stay as the trees have them.
    std::stable_sort(found.begin(), found.end(),
                     [](Node* a, Node* b) { return a->getDrawingOrder() < b->getDrawingOrder(); });
    for (Node* const node : found)
        function(node);
}

bool isButton(const Node* node)
{
    return dynamic_cast<const MenuItem*>(node) || dynamic_cast<const Control*>(node);
}

// Climbs from a caption to the button around it; a button counts as on itself.
bool isOnButton(const Node* node)
{
    while (node && !isButton(node))
        node = node->getParent();
    return node;
}

bool isInside(const Node* node, const Node* around)
{
    while (node && node != around)
        node = node->getParent();
    return node;
}

/// Such as "1,500" or "5 gems", but not "0 / 2".
bool isPrice(const std::string& text)
{
    return !text.empty() && std::isdigit(static_cast<unsigned char>(text.front())) && text.find('/') == text.npos;
}

/// Whether the text looks like "alert_title" or "updateNow", has a place that nothing filled, or names a picture that
/// nothing shows: nobody would write that for players.
bool isRawKey(const std::string& text)
{
    for (const char* const mark : {"%@", "__val", "[icon="})
        if (text.find(mark) != text.npos)
            return true;
    const auto isPartOfKey = [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; };
    const auto startsWord = [](char before, char c) { return before >= 'a' && before <= 'z' && c >= 'A' && c <= 'Z'; };
    // "updateNow" is caught at "eN" and "alert_title" at its underscore. A plain word such as
    // "Farm" has neither, and a single space or full stop anywhere clears a text. So does being
    // empty.
    return std::all_of(text.begin(), text.end(), isPartOfKey) &&
           (text.find('_') != text.npos || std::adjacent_find(text.begin(), text.end(), startsWord) != text.end());
}
}

Hands::Hands(const GameProcess::Settings& settings, PlayTime& time) : m_time(time)
{
    hands = this;
    m_time.mayAnswer = false; // the last game may have ended while it waited
    // Time and chance are fixed before the phone starts, so that each play runs like the last one.
    Clock::set(m_time.now);
    Random::repeat(1);
    // It stays to the end: what a graphics driver keeps would look like a leak once that is unloaded.
    static Window* const window = Window::open("Play", surface.width, surface.height, true).release();
    m_window = window;
    // Without a window there is no machine either, so the one check below covers both.
    JavaVM* const machine =
        window ? startVirtualMachine({"meadowrun.content=" + settings.content, "meadowrun.folder=" + settings.folder,
                                      "meadowrun.proxy=" + settings.server, "meadowrun.test=true"})
               : nullptr;
    java::setMachine(machine);
    if (!machine || !java::run("com/zentik/meadowrun/host/Desktop", "loadLibrary"))
        throw std::runtime_error("the phone doesn't start");
}

Hands& Hands::get()
{
    return *hands;
}

void Hands::startGame()
{
    // Frames aren't painted until savePicture needs one.
    Renderer::setPainting(false);
    phone::open(surface.width, surface.height);
    runFrame();
}

void Hands::endGame()
{
    phone::pause();
    // Work still running in the background has to finish before the game is taken down under it.
    waitForWork();
    phone::terminate();
}

void Hands::leaveGame(double seconds)
{
    phone::pause();
    // No frame is drawn in between, so the game meets the whole absence at once when it resumes.
    letPass(seconds);
    phone::resume();
    runFrame();
}

void Hands::loseSurface()
{
    phone::pause();
    waitForWork();
    // The game itself isn't ended, only the window's context is lost. It must cope when it is
    // given a surface again.
    if (!m_window->loseContext())
        throw std::runtime_error("there is no new surface");
    phone::open(surface.width, surface.height);
    runFrame();
}

void Hands::loseActivity()
{
    // Unlike loseSurface, this ends the game and resumes it, and leaves the window's context
    // alone.
    phone::pause();
    waitForWork();
    phone::terminate();
    phone::resume();
    runFrame();
}

// Time

void Hands::waitForWork() const
{
    using namespace std::chrono;
    // Real time, since the game's own stands still during this loop and could never run out.
    const auto start = steady_clock::now();
    const auto isDone = [this]
    {
        // Answers that the server holds back don't come before the time goes on.
        const size_t busy = Zentik::QMThreadPool::GetBusyCount();
        // The shared time is in microseconds, the answer's in milliseconds. With three tasks busy,
        // three answers held and the next due at 5000, the wait is over at once while now is
        // 4,000,000. At 5,000,000 the answer is due and has to come first.
        const bool isAnswerDue = m_time.nextAnswer <= m_time.now / 1000;
        return !busy || (!isAnswerDue && busy <= static_cast<size_t>(m_time.heldAnswers));
    };
    // Answers get through only during this wait. Otherwise they could arrive at any point of a
    // frame, and two plays would differ.
    m_time.mayAnswer = true;
    while (!isDone())
    {
        if (steady_clock::now() > start + minutes(5))
            throw std::runtime_error("some work of the game never ends");
        std::this_thread::sleep_for(microseconds(50));
    }
    m_time.mayAnswer = false;
}

void Hands::letPass(double seconds)
{
    // What began at the old time also ends at it, before the clock moves.
    waitForWork();
    // A frame of 1/60 second adds 16,667 microseconds. The shared time moves first, then the
    // game's clock is set to the same value.
    m_time.now += std::llround(seconds * 1e6);
    Clock::set(m_time.now);
    waitForWork(); // for slow answers that are due now
}

void Hands::runFrame(double seconds)
{
    letPass(seconds);
    phone::drawFrame();
    reportSlowness();
    // Looking for raw keys walks through all nodes, so it is done every 15th frame only.
    if (Director::instance()->getFrameNumber() % framesBetweenReports == 0)
        reportRawKeys();
}

/// Names what the main thread has done for long since the last frame.
void Hands::reportSlowness()
{
    // Processor time of this thread: waiting for work or for the server doesn't count.
    const double now = getThreadTime();
    // A painted frame takes long because of the picture, not because of the game, and isn't
    // reported.
    if (now - m_threadTime > longFrame && !Renderer::isPainting())
        logLine(LogLevel::Info, "play", "busy for %.0f ms, and now shows%s", now - m_threadTime, getPanels().c_str());
    // Read again, so that the report's own cost isn't charged to the next frame.
    m_threadTime = getThreadTime();
}

std::string Hands::getPanels()
{
    std::string names;
    // Each name brings its own space, since the report continues right after "shows".
    for (const CActionToSysBar* const panel : Inspector::instance()->getInstVec())
        names += std::string(" ") + typeid(*panel).name();
    return names;
}

double Hands::getThreadTime()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}

void Hands::pass(double seconds)
{
    constexpr double most = 300; ///< frames
    // Up to five seconds pass in frames of 1/60 second; longer times are divided into about 300
    // larger steps. Two seconds take 120 frames, and an hour takes 300 of 12 seconds each.
    const double step = std::max(frameSeconds, seconds / most);
    for (double left = seconds; left > 0; left -= step)
        runFrame(std::min(step, left));
}

bool Hands::runUntil(const std::function<bool()>& isTrue, double seconds)
{
    // Asked before each frame and once more after the last. If it is true from the start, no frame
    // runs and no time passes.
    for (double left = seconds; left > 0; left -= frameSeconds)
    {
        if (isTrue())
            return true;
        runFrame();
    }
    return isTrue();
}

// Places

std::optional<Point> Hands::find(const std::string& text) const
{
    // A label that reads exactly so wins over one that merely contains the text, even if that lies
    // above it. Among equals the topmost wins, because later nodes overwrite earlier ones.
    std::optional<Point> whole;
    std::optional<Point> part;
    forEachShown(
        [&](Node* node)
        {
            const auto* const label = dynamic_cast<Label*>(node);
            if (!label || label->getString().find(text) == std::string::npos)
                return;
            // Labels whose middle is off the surface don't count, as nobody could tap them.
            if (const std::optional<Point> place = find(*node))
                (label->getString() == text ? whole : part) = place;
        });
    return whole ? whole : part;
}

std::optional<Point> Hands::find(int tag) const
{
    // Several nodes may share a tag. A button wins over anything else, and then the topmost.
    std::optional<Point> button;
    std::optional<Point> other;
    forEachShown(
        [&](Node* node)
        {
            if (node->getTag() != tag)
                return;
            if (const std::optional<Point> place = find(*node))
                (isButton(node) ? button : other) = place;
        });
    return button ? button : other;
}

std::optional<Point> Hands::find(const ButtonOf& entry) const
{
    std::vector<Node*> captions;
    Node* name = nullptr;
    bool isWhole = false;
    forEachShown(
        [&](Node* node)
        {
            const auto* const label = dynamic_cast<Label*>(node);
            if (!label || !find(*node))
                return;
            const std::string& text = label->getString();
            // Until a whole match is found, each label that contains the name replaces the last.
            // After that only another whole match does.
            if (text == entry.name || (!isWhole && text.find(entry.name) != std::string::npos))
            {
                name = node;
                isWhole = text == entry.name;
            }
            // An empty caption stands for any price. Labels outside a button are no captions, so a
            // price that is merely shown isn't taken for one to tap.
            if ((entry.caption.empty() ? isPrice(text) : text == entry.caption) && isOnButton(node))
                captions.push_back(node);
        });
    // Where a panel has no cells, it is the button nearest to the name.
    for (const Node* cell = name; cell; cell = cell->getParent())
    {
        // The search climbs from the name, and the first ancestor that holds a fitting caption
        // decides. So the button in the name's own cell wins over one in the next cell, even if
        // that lies nearer. Distance matters only among captions within the same ancestor.
        std::optional<Point> nearest;
        // The places can be taken without a check: only nodes that have one were kept, and no
        // frame has run since.
        for (Node* const caption : captions)
            if (const Point place = *find(*caption);
                isInside(caption, cell) && (!nearest || place.distance(*find(*name)) < nearest->distance(*find(*name))))
                nearest = place;
        if (nearest)
            return nearest;
    }
    // Reached when the name isn't shown, or when none of its ancestors holds such a button.
    return {};
}

std::optional<Point> Hands::find(Node& node)
{
    const Size& size = node.getContentSize();
    return toSurface(node.convertToWorldSpace({size.width / 2, size.height / 2}));
}

Rect Hands::getSurface()
{
    // The real screen's corners, as places on the usual one. For 960x720 they are (100, -45) and
    // (1180, 765), so the result is 1080 wide and 810 high and begins above the usual screen.
    const Point corner = move({}, surface, usual);
    const Point opposite = move(surface.middle() * 2, surface, usual);
    return {corner.x, corner.y, opposite.x - corner.x, opposite.y - corner.y};
}

std::optional<Point> Hands::toSurface(const Point& world)
{
    const View& view = *Director::instance()->getView();
    const Point corner = view.getViewport().origin;
    // The game counts y from the bottom, the surface from the top. In a frame 720 high with the
    // viewport at 0 and a scale of 1.125, a world y of 100 lies at 720 - 112.5 = 607.5.
    const Point middle(corner.x + world.x * view.getScaleX(),
                       view.getFrameSize().height - (corner.y + world.y * view.getScaleY()));
    // Checked in real pixels, before the conversion: on other screens a visible place may get a
    // negative coordinate or one beyond 1280x720.
    const bool isOnSurface =
        middle.x >= 0 && middle.y >= 0 && middle.x < view.getFrameSize().width && middle.y < view.getFrameSize().height;
    return isOnSurface ? std::optional(move(middle, surface, usual)) : std::nullopt;
}

void Hands::tap(const Point& at)
{
    touch(TouchPhase::Began, 0, at);
    // A frame in between, so that the game sees the finger down before it is lifted.
    runFrame();
    touch(TouchPhase::Ended, 0, at);
    runFrame();
}

void Hands::hold(const Point& at, double seconds)
{
    touch(TouchPhase::Began, 0, at);
    runFrame();
    // The finger rests without any move, while time passes in frames as usual.
    pass(seconds);
    touch(TouchPhase::Ended, 0, at);
    runFrame();
}

void Hands::drag(const std::vector<Point>& way, TouchPhase end)
{
    constexpr int steps = 10; ///< from place to place
    // Without a place there is nothing to touch. With a single one the finger goes down and up
    // there, without moving.
    if (way.empty())
        return;
    touch(TouchPhase::Began, 0, way[0]);
    runFrame();
    for (size_t i = 1; i < way.size(); ++i)
        for (int step = 1; step <= steps; ++step)
        {
            // From x = 100 to x = 200 the finger goes by 110, 120 and so on. The tenth step lands
            // on the place itself, where the next part of the way begins.
            const Point at = way[i - 1] + (way[i] - way[i - 1]) * (static_cast<float>(step) / steps);
            touch(TouchPhase::Moved, 0, at);
            runFrame();
        }
    // The caller chooses how the touch ends, and it does so at the last place of the way.
    touch(end, 0, way.back());
    runFrame();
}

void Hands::tapTwo(const Point& first, const Point& second)
{
    // Both fingers change within the same frame, so the game gets them as one gesture rather than
    // two taps.
    for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended})
    {
        touch(phase, 0, first);
        touch(phase, 1, second);
        runFrame();
    }
}

void Hands::pinch(const Point& place, float factor)
{
    // Only the place is converted. The distances below are pixels of the real surface.
    const Point at = move(place, usual, surface);
    constexpr int steps = 10;
    constexpr float middle = 200; ///< pixels
    // Start and end lie around 200 pixels by the same ratio: a factor of 4 goes from 100 to 400,
    // and 1/4 goes from 400 to 100. The factor must be above 0.
    const float start = middle / std::sqrt(factor);
    phone::touchTwice(TouchPhase::Began, at.x, at.y, start);
    runFrame();
    for (int step = 1; step <= steps; ++step)
    {
        // Each step multiplies the distance by the same amount, about 1.15 for a factor of 4, so
        // the zoom runs evenly. The last step reaches start * factor, where the fingers are
        // lifted.
        phone::touchTwice(TouchPhase::Moved, at.x, at.y, start * std::pow(factor, static_cast<float>(step) / steps));
        runFrame();
    }
    phone::touchTwice(TouchPhase::Ended, at.x, at.y, start * factor);
    runFrame();
}

// What is to be seen

std::vector<std::string> Hands::getTexts() const
{
    // From the lowest to the topmost; a text that is shown twice is listed twice.
    std::vector<std::string> texts;
    forEachShown(
        [&](Node* node)
        {
            const auto* const label = dynamic_cast<Label*>(node);
            if (label && !label->getString().empty() && find(*node))
                texts.push_back(label->getString());
        });
    return texts;
}

std::vector<Point> Hands::getButtons() const
{
    std::vector<Point> buttons;
    forEachShown(
        [&](Node* node)
        {
            if (const std::optional<Point> place = isButton(node) ? find(*node) : std::nullopt)
                buttons.push_back(*place);
        });
    return buttons;
}

std::vector<Point> Hands::getPlaces() const
{
    std::vector<Point> places;
    forEachShown(
        [&](Node* node)
        {
            if (const std::optional<Point> place = find(*node))
                places.push_back(*place);
        });
    return places;
}

void Hands::reportRawKeys()
{
    for (const std::string& text : getTexts())
    {
        // Each text is reported once, however long it stays on the screen.
        if (!isRawKey(text) || std::find(m_rawKeys.begin(), m_rawKeys.end(), text) != m_rawKeys.end())
            continue;
        m_rawKeys.push_back(text);
        std::string line = text;
        // A text of several lines has to stay one line in the log.
        std::ranges::replace(line, '\n', ' ');
        logLine(LogLevel::Error, "play", "the player reads a key, an unfilled parameter or a tag: %s", line.c_str());
    }
}

void Hands::savePicture(const std::string& path)
{
    std::filesystem::create_directories(std::filesystem::path(path).parent_path());
    // A panel that has just come stands before a farm that isn't dark yet.
    const auto isDark = []
    {
        // True as soon as no mask layer runs an action any more, which is also the case when there
        // is none.
        bool fades = false;
        forEachShown([&](Node* node)
                     { fades = fades || (dynamic_cast<MaskLayer*>(node) && node->getRunningActionCount() > 0); });
        return !fades;
    };
    constexpr double longestFade = 1;
    // The result isn't needed: if something still fades after a second, the picture is taken all
    // the same.
    runUntil(isDark, longestFade);
    Renderer::setPainting(true);
    // Draws what is there without moving the time on, so taking a picture doesn't change the
    // play's time.
    runFrame(0);
    const bool isSaved = m_window->savePicture(path);
    // Switched off before a failure is thrown, or all later frames would be painted too.
    Renderer::setPainting(false);
    reportRawKeys();
    // The time spent on the picture would otherwise be reported as slowness of the next frame.
    m_threadTime = getThreadTime();
    if (!isSaved)
        throw std::runtime_error("no picture " + path);
}

void Hands::failToFind(const std::string& text) const
{
    // Lists the texts that are there instead, so that the message alone shows which screen the
    // play was on.
    std::string message = "there is no \"" + text + "\" on the screen, but:";
    for (const std::string& other : getTexts())
        message += " \"" + other + "\"";
    throw std::runtime_error(message);
}

void Hands::failToFind(int tag) const
{
    std::string message = "there is nothing with the tag " + std::to_string(tag) + " on the screen, but the buttons";
    forEachShown(
        [&](Node* node)
        {
            // Buttons with a negative tag are left out of the list.
            if (isButton(node) && node->getTag() >= 0)
                message += " " + std::to_string(node->getTag());
        });
    message += " and the texts";
    for (const std::string& text : getTexts())
        message += " \"" + text + "\"";
    throw std::runtime_error(message);
}
