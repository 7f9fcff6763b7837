#pragma once

#include "Tests/Play/Parcel.h"

#include <atomic>
#include <cstdint>
#include <string>
#include <tuple>
#include <type_traits>

/// What a play and its game share while both run.
struct PlayTime
{
    std::atomic<int64_t> now;        ///< microseconds since 1970; it goes on with the game's frames alone
    std::atomic<int64_t> nextAnswer; ///< milliseconds since 1970: when the first of the held answers comes
    std::atomic<int> heldAnswers;    ///< frames don't wait for these
    std::atomic<bool> mayAnswer;     ///< only while the game waits for it, so that each play is like the last one

    /// The one that lies in this file, set to the given time unless that is 0. Throws when it can't be made.
    static PlayTime& open(const std::string& path, int64_t now = 0);
};

/// The whole game in a process of its own: a phone with a surface off screen, Java, and the game as it ships. It stands
/// still between two calls.
class GameProcess
{
public:
    struct Settings
    {
        std::string content; ///< the packaged files
        std::string folder;  ///< the device's own
        std::string server;  ///< all that the game asks for goes there
        std::string time;    ///< a PlayTime
        std::string log;     ///< all output is added to this file
    };
    /// Starts the phone, but not the game yet.
    explicit GameProcess(const Settings& settings);
    /// Kills what is left.
    ~GameProcess();
    GameProcess(const GameProcess&) = delete;
    GameProcess& operator=(const GameProcess&) = delete;

    /// Runs a lambda without captures in the game's process. Arguments and result are copied over; what it throws is
    /// thrown here as std::runtime_error, and so is the end of the process.
    template <class F, class... A> auto ask(F, const A&... arguments) -> std::invoke_result_t<F, const A&...>
    {
        using Result = std::invoke_result_t<F, const A&...>;
        static_assert(std::is_empty_v<F>, "the game can't see what the lambda captures: pass it as an argument");
        Parcel sent;
        (sent.put(arguments), ...);
        Parcel answer(call(&run<F, Result, A...>, sent.getBytes()));
        if constexpr (!std::is_void_v<Result>)
            return answer.take<Result>();
    }

    /// The process ends by itself after its last call. What went wrong, or "".
    std::string waitForEnd();

    /// The other side: runs what it is asked to until it is told to end.
    static int serve(int argc, char** argv);

private:
    using Function = std::string (*)(const std::string& arguments);

    template <class F, class Result, class... A> static std::string run(const std::string& arguments)
    {
        Parcel received(arguments);
        std::tuple<A...> values{received.take<A>()...};
        Parcel answer;
        if constexpr (std::is_void_v<Result>)
            std::apply(F(), values);
        else
            answer.put(std::apply(F(), values));
        return answer.getBytes();
    }
    std::string call(Function function, const std::string& arguments);

    int m_process = -1;
    int m_channel = -1;
};
