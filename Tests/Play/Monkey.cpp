#include "Tests/Play/Monkey.h"

#include "Engine/Platform/Log.h"
#include "Framework/Localization/Localized.h"
#include "Host/Phone.h"
#include "Tests/Play/Player.h"

#include <algorithm>
#include <random>

using engine::Point;

namespace
{
constexpr int stepsAtOnce = 100;
constexpr int mostBacks = 60; ///< that lead out of any screen

enum class Step
{
    TapButton,
    TapAnywhere,
    DoubleTap,
    Drag,
    Pinch,
    Back,
    Wait,
    Leave,
    LoseSurface,
    Count
};
constexpr int weights[] = {45, 20, 5, 12, 3, 5, 8, 1, 1}; ///< of each
static_assert(std::size(weights) == static_cast<size_t>(Step::Count));

bool hasCalled(const char* method)
{
    const std::vector<std::string> calls = phone::takeCalls();
    return std::any_of(calls.begin(), calls.end(),
                       [&](const std::string& call) { return call.find(method) != call.npos; });
}

/// In the game's process.
class Fingers
{
public:
    explicit Fingers(unsigned seed) : m_random(seed) {}

    void doSomething()
    {
        const auto step =
            static_cast<Step>(std::discrete_distribution<>(std::begin(weights), std::end(weights))(m_random));
        const Point at = step == Step::TapButton ? someButton() : anywhere();
        engine::logLine(engine::LogLevel::Info, "monkey", "step %d at %.0f, %.0f", static_cast<int>(step), at.x, at.y);
        switch (step)
        {
        case Step::DoubleTap:
            m_hands.tap(at);
            return m_hands.tap(at);
        case Step::Drag:
            return m_hands.drag({at, anywhere()});
        case Step::Pinch:
            return m_hands.pinch(at, below(2) ? 1.5f : 0.7f);
        case Step::Back:
            phone::pressBack();
            return m_hands.runFrame();
        case Step::Wait:
            return m_hands.pass(below(10) ? 1 : 600);
        case Step::Leave:
            return m_hands.leaveGame(below(7200));
        case Step::LoseSurface:
            return m_hands.loseSurface();
        default:
            return m_hands.tap(at);
        }
    }

private:
    static constexpr int width = 1280;
    static constexpr int height = 720;

    int below(int limit) { return std::uniform_int_distribution<>(0, limit - 1)(m_random); }
    Point anywhere() { return {static_cast<float>(below(width)), static_cast<float>(below(height))}; }
    Point someButton()
    {
        const std::vector<Point> buttons = m_hands.getButtons();
        return buttons.empty() ? anywhere() : buttons[static_cast<size_t>(below(static_cast<int>(buttons.size())))];
    }

    Hands& m_hands = Hands::get();
    std::mt19937 m_random;
};
}

void Monkey::play() const
{
    Player player(m_plan.farmChanges);
    const auto doSteps = [](unsigned seed)
    {
        Fingers fingers(seed);
        for (int i = 0; i < stepsAtOnce; ++i)
        {
            fingers.doSomething();
            if (hasCalled("exitGame"))
                return false;
        }
        return true;
    };
    const auto goBack = []
    {
        for (int i = 0; i < mostBacks; ++i)
        {
            phone::pressBack();
            Hands::get().pass(1);
            // Lessons say that they don't let go.
            const bool isRefused = Hands::get().find(Zentik::localized("back_button_disabled")).has_value();
            if (isRefused || hasCalled("onKeyBackDown"))
                return true;
        }
        return false;
    };
    for (int done = 0; done < m_plan.steps; done += stepsAtOnce)
        if (!player.ask(doSteps, m_plan.seed * 1'000'003 + static_cast<unsigned>(done)))
            player.restart(Player::Start::AtOnce); // the game has ended itself
        else if (!player.ask(goBack))
            throw std::runtime_error("a screen can't be left after step " + std::to_string(done + stepsAtOnce));
}
