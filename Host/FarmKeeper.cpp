/*
 * Keeps a farm as JSON in a file and lets Lua rules answer questions about it. The constructor
 * offers C++ functions to the rules, runs the rule files, loads the farm into the Lua global
 * "player" and calls their "begin". After that answer() passes a question to the rules, then
 * keep() writes "player" back when it has changed. A failure on the way puts "player" back to the
 * last kept text, m_farm, so that text is the reference for both the file and the Lua state.
 */
#include "Host/FarmKeeper.h"

#include "Host/LuaJson.h"

#include <fcntl.h>
#include <lua.hpp>
#include <unistd.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <stdexcept>
#include <utility>
#include <vector>

namespace fs = std::filesystem;

namespace
{
constexpr const char* firstRules = "rules.lua"; ///< what all others are written with

std::string readFile(const fs::path& file)
{
    std::ifstream stream(file, std::ios::binary);
    std::string text((std::istreambuf_iterator<char>(stream)), {});
    // Reading through buffer iterators leaves the stream's state alone, so the first test tells of
    // a failed open. The second refuses a directory, which can be opened on some systems.
    if (!stream || !fs::is_regular_file(file))
        throw std::runtime_error("can't read " + file.string());
    return text;
}

/// Writes all or nothing, whenever the machine stops.
void replaceFile(const fs::path& file, const std::string& text)
{
    // Next to the target, so that both are on one file system, as rename() requires.
    const std::string next = file.string() + ".next";
    const int out = open(next.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    size_t written = 0;
    while (out >= 0 && written < text.size())
    {
        // write() may take less than it is offered: if 4 of 10 bytes are taken, the next round
        // offers 6 from offset 4.
        const ssize_t count = write(out, text.data() + written, text.size() - written);
        if (count <= 0)
            break;
        written += static_cast<size_t>(count);
    }
    // The data must reach the disk before the rename; otherwise a crash could leave the new name
    // with incomplete contents.
    const bool isSafe = out >= 0 && written == text.size() && fsync(out) == 0;
    if (out >= 0)
        close(out);
    // rename() swaps the file in one step. If anything failed before it, the old farm is still in
    // place.
    if (!isSafe || std::rename(next.c_str(), file.c_str()) != 0)
        throw std::runtime_error("can't write " + file.string());
}

/// Ends a call into Lua: its error becomes an exception.
void check(lua_State* lua, int error)
{
    if (!error)
        return;
    // The text belongs to Lua and may be collected once the stack is cleared, hence the copy
    // before lua_settop(). It is null when the error value is neither a string nor a number.
    const char* const text = lua_tostring(lua, -1);
    const std::string message = text ? text : "a rule fails without a word";
    lua_settop(lua, 0);
    throw std::runtime_error(message);
}

/// Offers a function that takes a text, or nothing, to the rules.
using Offer = std::function<void(lua_State* lua, const std::string& text)>;

// Runs an offered function for Lua. That function must leave one value on top of the stack,
// because the 1 returned here declares it as the result. Exceptions mustn't pass through Lua's own
// C frames, so they are caught and raised again as Lua errors.
int callOffer(lua_State* lua)
{
    const char* const text = luaL_optstring(lua, 1, "");
    bool isDone = true;
    // lua_error() jumps out of this function: nothing that needs a destructor may be left by then.
    {
        const auto* const offer = static_cast<const Offer*>(lua_touserdata(lua, lua_upvalueindex(1)));
        try
        {
            (*offer)(lua, text);
        }
        catch (const std::exception& error)
        {
            // Lua copies the message, so the exception may end before lua_error() jumps.
            lua_pushstring(lua, error.what());
            isDone = false;
        }
    }
    return isDone ? 1 : lua_error(lua);
}

void offer(lua_State* lua, const char* name, Offer function)
{
    // The garbage collector ends the function together with the rules.
    new (lua_newuserdata(lua, sizeof(Offer))) Offer(std::move(function));
    // Lua frees the memory of a userdata but knows nothing of C++ destructors; __gc calls the one
    // of Offer.
    lua_newtable(lua);
    lua_pushcfunction(lua,
                      [](lua_State* lua)
                      {
                          static_cast<Offer*>(lua_touserdata(lua, 1))->~Offer();
                          return 0;
                      });
    lua_setfield(lua, -2, "__gc");
    lua_setmetatable(lua, -2);
    // The userdata becomes the closure's upvalue, where callOffer() finds it, and lives as long as
    // the closure does.
    lua_pushcclosure(lua, callOffer, 1);
    lua_setglobal(lua, name);
}

// Leaves one table on the stack. Names ending in "[]" collect their values in a list under the
// name without the mark: "id[]" with a and then b gives id = {a, b}. Of a plain name that occurs
// twice, the last value stays.
void pushForm(lua_State* lua, const FarmKeeper::Form& form)
{
    const std::string listMark = "[]";
    lua_newtable(lua);
    for (const auto& [name, value] : form)
    {
        if (!name.ends_with(listMark))
        {
            LuaJson::pushText(lua, value, true);
            lua_setfield(lua, -2, name.c_str());
            continue;
        }
        const std::string list = name.substr(0, name.size() - listMark.size());
        // A first value finds nil here, and a plain value of the same name isn't a table either;
        // both are replaced by a new list.
        lua_getfield(lua, -1, list.c_str());
        if (!lua_istable(lua, -1))
        {
            lua_pop(lua, 1);
            // The mark is also the JSON text of an empty list, so it serves here a second time.
            LuaJson::push(lua, listMark);
            // lua_setfield() pops what it stores; the copy keeps the list on the stack for the
            // value that follows.
            lua_pushvalue(lua, -1);
            lua_setfield(lua, -3, list.c_str());
        }
        LuaJson::pushText(lua, value, true);
        // Appends behind the last element: an empty list has length 0, so its first value goes to
        // index 1.
        lua_rawseti(lua, -2, static_cast<int>(lua_objlen(lua, -2)) + 1);
        lua_pop(lua, 1);
    }
}

// The source does nothing but name the text in the error message.
void pushJson(lua_State* lua, const std::string& text, const std::string& source)
{
    if (!LuaJson::push(lua, text))
        throw std::runtime_error(source + " is no JSON");
}
}

void FarmKeeper::CloseLua::operator()(lua_State* lua) const
{
    // Closing the state also collects the offered functions, whose __gc runs their destructors.
    lua_close(lua);
}

// The order matters: the offers must exist before the rules run, and the rules before "begin" is
// called. Some of the offers hold this, so the keeper has to stay at its address as long as the
// Lua state lives.
FarmKeeper::FarmKeeper(Options options) : m_options(std::move(options)), m_lua(luaL_newstate())
{
    lua_State* const lua = m_lua.get();
    luaL_openlibs(lua);
    LuaJson::open(lua);
    offer(lua, "now",
          [this](lua_State* lua, const std::string&) { lua_pushnumber(lua, static_cast<double>(m_options.clock())); });
    // An empty text reaches the rules as nil; a text that isn't JSON raises an error with its
    // path.
    offer(lua, "read",
          [this](lua_State* lua, const std::string& path)
          {
              const std::string text = m_options.read(path);
              text.empty() ? lua_pushnil(lua) : pushJson(lua, text, path);
          });
    offer(lua, "json",
          [](lua_State* lua, const std::string& text)
          {
              if (!LuaJson::push(lua, text, true))
                  throw std::runtime_error("a parameter is no JSON");
          });
    // Parses the last kept text anew, so the rules get a fresh copy apart from "player". m_farm is
    // still empty while the rule files load, so this is of use after that.
    offer(lua, "remembered", [this](lua_State* lua, const std::string&) { pushJson(lua, m_farm, m_options.file); });
    runRules();

    // Asked before keep() creates the file, since the change from the options is meant for a new
    // farm; an existing one gets an empty object.
    const bool isNew = !fs::exists(m_options.file);
    m_farm = isNew ? "{}" : readFile(m_options.file);
    restore();
    lua_getglobal(lua, "begin");
    pushJson(lua, isNew && !m_options.changes.empty() ? m_options.changes : "{}", "the change of the farm");
    check(lua, lua_pcall(lua, 1, 0, 0));
    keep();
}

FarmKeeper::~FarmKeeper() = default;

// Runs rules.lua first and the others sorted by path, because a directory is listed in no fixed
// order. Files called rules.lua in subfolders are left out. If the first file can't be loaded,
// check() throws.
void FarmKeeper::runRules()
{
    std::vector<fs::path> files;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(m_options.folder))
        if (entry.path().extension() == ".lua" && entry.path().filename() != firstRules)
            files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    files.insert(files.begin(), fs::path(m_options.folder) / firstRules);
    for (const fs::path& file : files)
        check(m_lua.get(), luaL_dofile(m_lua.get(), file.c_str()));
}

// Builds "player" anew from the kept text, which drops whatever the rules changed since then.
void FarmKeeper::restore()
{
    pushJson(m_lua.get(), m_farm, m_options.file);
    lua_setglobal(m_lua.get(), "player");
}

void FarmKeeper::keep()
{
    lua_getglobal(m_lua.get(), "player");
    std::string farm = LuaJson::write(m_lua.get(), lua_gettop(m_lua.get()));
    lua_settop(m_lua.get(), 0);
    // An unchanged farm costs no write, unless its file has vanished.
    if (farm == m_farm && fs::exists(m_options.file))
        return;
    // The file comes before the member: if writing throws, m_farm still holds the old text for
    // restore().
    replaceFile(m_options.file, farm);
    // Guards the text against getFarm() on another thread. The Lua state has no lock, so calls to
    // answer() must not overlap.
    const std::scoped_lock guard(m_lock);
    m_farm = std::move(farm);
}

// Works like a transaction: the caller gets an answer after the farm has been kept. When the rules
// or the writing fail, the stack is cleared, "player" goes back to the last kept state and the
// same exception goes on to the caller.
std::optional<std::string> FarmKeeper::answer(const Question& question)
{
    try
    {
        std::optional<std::string> answer = callAnswer(question);
        keep();
        return answer;
    }
    catch (const std::exception&)
    {
        lua_settop(m_lua.get(), 0);
        restore();
        throw;
    }
}

/// Calls answer(name, document, form) of the rules.
std::optional<std::string> FarmKeeper::callAnswer(const Question& question)
{
    lua_State* const lua = m_lua.get();
    lua_getglobal(lua, "answer");
    lua_pushstring(lua, question.name.c_str());
    // A question without a document gives the rules nil, so they can tell it from an empty object.
    if (question.document.empty())
        lua_pushnil(lua);
    else if (!LuaJson::push(lua, question.document, true))
        throw std::runtime_error("the request is no JSON");
    pushForm(lua, question.form);
    // Three arguments in, one result out; lua_pcall() has popped the function and its arguments by
    // then.
    check(lua, lua_pcall(lua, 3, 1, 0));
    // Nil means the rules have no answer. The value left on the stack is cleared by keep().
    if (lua_isnil(lua, -1))
        return {};
    return LuaJson::write(lua, lua_gettop(lua));
}

// Returns a copy made under the lock: the farm as last kept, without changes of a question still
// in progress.
std::string FarmKeeper::getFarm() const
{
    const std::scoped_lock guard(m_lock);
    return m_farm;
}
