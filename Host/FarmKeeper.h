#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>

struct lua_State;

/// Remembers one player's farm, and answers what the game asks of its server by rules: Lua files that each feature
/// brings for its own actions and requests ("The server remembers" in CONTRIBUTING.md). They work on the farm as a
/// table, `player`.
class FarmKeeper
{
public:
    struct Options
    {
        std::string folder;             ///< with the rules
        std::string file;               ///< keeps the farm; made when it is missing
        std::string changes;            ///< to the farm that a player begins with, as JSON, or nothing
        std::function<int64_t()> clock; ///< seconds since 1970
        /// What the server's files answer to a path, such as "mobilegateway.php/get_version.json"; "" without such a
        /// file.
        std::function<std::string(const std::string&)> read;
    };
    /// Throws std::runtime_error for rules that don't run and a farm that can't be read.
    explicit FarmKeeper(Options options);
    ~FarmKeeper();

    /// Parameters by their names. One that is called "ids[]" belongs to a list.
    using Form = std::multimap<std::string, std::string>;
    struct Question
    {
        std::string name;       ///< the request's action or method
        std::string document{}; ///< what its JSON says, if it has any
        Form form{};            ///< its other parameters
    };
    /// The answer as JSON; none when no rule knows the name. The farm is safe in its file before this returns. Throws
    /// std::runtime_error when a rule fails; then the farm is as before.
    std::optional<std::string> answer(const Question& question);

    /// The farm as of the last answer, as JSON. Any thread may ask.
    std::string getFarm() const;

private:
    struct CloseLua
    {
        void operator()(lua_State* lua) const;
    };

    void runRules();
    void restore();
    void keep();
    std::optional<std::string> callAnswer(const Question& question);

    const Options m_options;
    std::unique_ptr<lua_State, CloseLua> m_lua;
    mutable std::mutex m_lock; ///< guards the text
    std::string m_farm;        ///< what the file holds
};
