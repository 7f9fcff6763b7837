/*
 * Checks the border between Lua scripts and native objects: binding, ownership, handlers, broken
 * input and script files. The classes below are registered as module Test when the program starts,
 * and the fixture opens that module in a state it has just reset, since the tests share one
 * engine. Tests reach scripts in two ways: `eval` runs a text and reads back a global, and
 * `handler` keeps a function and returns its id for native calls. After each test the Lua stack
 * must be empty, whatever the script did.
 */
#include "Engine/Script/LuaEngine.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Script/ScriptHandler.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <lua.hpp>
#include <random>
#include <thread>

using namespace engine;

namespace
{
/// A class with two bases, the second of which is no object.
struct Listener
{
    virtual ~Listener() = default;
    virtual int hear(int times) { return heard += times; }
    int heard = 0;
};

class Field : public Object
{
public:
    explicit Field(int size = 4) : size(size) { ++alive; }
    ~Field() override { --alive; }

    static Field* create(int size) { return autoreleased(new Field(size)); }
    int grow(int by, int factor) { return size += by * factor; }
    // 2 to the power of 53 plus 1, the first whole number that a double can not hold. As a plain
    // Lua number it would come back as 9007199254740992, and isId would return false.
    int64_t getId() const { return 9007199254740993; }
    bool isId(int64_t id) const { return id == getId(); }
    std::string name(const std::string& text) { return "text " + text; }
    std::string name(int number) { return "number " + std::to_string(number); }

    int size;
    // Goes back down only when an object is really destroyed, Orchards and Secrets included; tests
    // read it after a collection.
    static inline int alive = 0;
};

// Listener comes first here, so the Field inside an Orchard usually lies at another address than
// the Orchard itself. Bindings have to convert the pointer for each base; one address used for
// both would reach the wrong part.
class Orchard : public Listener, public Field
{
public:
    static Orchard* create() { return autoreleased(new Orchard); }
    static int listen(Listener* listener, int times) { return listener ? listener->hear(times) : -1; }
    std::vector<int> picked;
    int pick(const std::vector<int>& trees)
    {
        picked = trees;
        return static_cast<int>(trees.size());
    }
    std::tuple<bool, int> find(const char* kind) { return {kind != nullptr, 7}; }
    void burn() { throw std::runtime_error("no water"); }
};

/// Unknown to scripts: they see the nearest class that they know.
class Secret : public Field
{
};

const auto listener = ScriptClass<Listener>("Test", "Listener").method("hear", &Listener::hear, 1);
// Names Field as its base before `field` below is registered, since objects of one file are
// initialised from top to bottom. Registering must therefore not need the base yet.
const auto orchard = ScriptClass<Orchard, Field>("Test", "Orchard")
                         .function("create", &Orchard::create)
                         .function("listen", &Orchard::listen)
                         .method("pick", &Orchard::pick)
                         .method("find", &Orchard::find)
                         .method("burn", &Orchard::burn)
                         .part<Listener>("Listener");
// The numbers after a function are defaults for its last arguments: grow() adds 10 * 1, grow(2,
// nil) adds 2 * 1. The two entries called name stay side by side, and the type of the argument
// picks one.
const auto field = ScriptClass<Field, Object>("Test", "Field")
                       .constructor<int>(4)
                       .function("create", &Field::create)
                       .method("grow", &Field::grow, 10, 1)
                       .method("getId", &Field::getId)
                       .method("isId", &Field::isId)
                       .method("name", overload<const std::string&>(&Field::name))
                       .method("name", overload<int>(&Field::name))
                       .field("size", &Field::size)
                       .constant("Largest", 64);
const auto globals =
    ScriptGlobals("Test")
        .function("kept", [](int handler) { return handler; })
        .function("resetScripts", [] { LuaEngine::instance()->getStack()->reset(); })
        .function("requireFile", [](const std::string& file) { return LuaEngine::instance()->requireFile(file); });

class LuaEngineTest : public testing::Test
{
protected:
    LuaEngineTest()
    {
        ScriptEngine::setCurrent(&lua);
        stack.reset();
        openScriptModule(stack.getState(), "Test");
        // Script errors end up in this function; leaving the message in `problem` is what lets
        // eval report it.
        lua.executeString("function __G__TRACKBACK__(message) problem = message end");
    }
    ~LuaEngineTest() override
    {
        EXPECT_EQ(lua_gettop(stack.getState()), 0);
        stack.reset();
        AutoreleasePool::drain();
        ScriptEngine::setCurrent(nullptr);
    }

    /// The value of an expression as a text, or "error: " and what went wrong.
    std::string eval(const std::string& expression)
    {
        lua_State* const state = stack.getState();
        std::string result;
        // Wrapping the text in a function lets a case hold several statements before its return.
        // tostring then makes a string of the first returned value, so numbers, booleans and nil
        // can be compared as text.
        if (lua.executeString(("result = tostring((function() " + expression + " end)())").c_str()))
            result = "error: ";
        lua_getglobal(state, result.empty() ? "result" : "problem");
        result += lua_tostring(state, -1) ? lua_tostring(state, -1) : "";
        lua_pop(state, 1);
        return result;
    }
    int handler(const char* function)
    {
        lua_State* const state = stack.getState();
        lua.executeString((std::string("handler = ") + function).c_str());
        lua_getglobal(state, "handler");
        const int id = lua.keepFunction(state, -1);
        lua_pop(state, 1);
        return id;
    }

    AutoreleasePool pool;
    LuaEngine& lua = *LuaEngine::instance();
    LuaStack& stack = *lua.getStack();
};

TEST_F(LuaEngineTest, BindsClasses)
{
    // Some results, worked out: a size of 9 grows by 10 * 1 to 19; an Orchard starts with Field's
    // 4, so twice gives 8 and half gives 2; hear() counts 1 and listen adds 2, which makes 3. In
    // "2false" the 2 is the number of results of find, and nil makes the first of them false.
    const struct
    {
        const char* script;
        const char* result;
    } cases[] = {
        {"return Field:create(5).size", "5"},
        {"local f = Field:create(5) f.size = 9 return f:grow()", "19"},
        {"return Field:create(1):grow(2, 3)", "7"},
        {"return Field:create(1):grow(2, nil)", "3"},
        {"return Field:create(1):name(5)", "number 5"},
        {"return Field:create(1):name('5')", "text 5"},
        {"return Field.Largest + Orchard.Largest", "128"},
        {"return Orchard:create():grow()", "14"},
        {"function Field:twice() return self.size * 2 end return Orchard:create():twice()", "8"},
        {"function Orchard:half() return self.size / 2 end return Orchard:create():half()", "2"},
        {"return Orchard:create():pick({3, 4, 5})", "3"},
        {"return select('#', Orchard:create():find(nil)) .. tostring(Orchard:create():find(nil))", "2false"},
        {"return select(2, Orchard:create():find('apple'))", "7"},
        // Ids of more digits than a Lua number has still find their way.
        {"return Field():isId(Field():getId())", "true"},
        // The second base: its functions, as a field, and as an argument.
        {"return Orchard:create():hear(4)", "4"},
        {"local o = Orchard:create() o.__Listener__:hear() return Orchard:listen(o, 2)", "3"},
        {"return Orchard:listen(nil, 2)", "-1"},
        {"return tolua.cast(Orchard:create(), 'Field'):grow()", "14"},
        {"return tolua.cast(Field:create(1), 'Orchard')", "nil"},
        {"return tolua.type(Orchard:create())", "Orchard"},
        {"local f = Field:create(1) f.note = 'mine' return f.note", "mine"},
        {"return (Point(1, 2) + Point(3, 4) * 2).y", "10"},
        {"local r = Rect(1, 2, 3, 4) r.origin = Point(5, 5) return r:contains(Point(8, 9))", "true"},
        {"return Color3B().r", "255"},
        {"local a = Array:create() a:addObject(String:create('x')) return a:objectAtIndex(0):text()", "x"},
        {"local d = Dictionary:create() d:setObject(Integer:create(3), 7) return d:objectForKey('7'):getValue()", "3"},
        {"return cjson.encode({1, 2}) .. type(socket.tcp)", "[1,2]function"},
    };
    for (const auto& each : cases)
        EXPECT_EQ(eval(each.script), each.result) << each.script;
}

TEST_F(LuaEngineTest, RefusesWhatDoesNotFit)
{
    // The message lists what was passed, by script type. A destroyed object, a number that is not
    // a number and a userdata of another library are refused just like a wrong type.
    const struct
    {
        const char* script;
        const char* problem;
    } cases[] = {
        {"Field:create('many')", "Field:create takes (number), not (string)"},
        {"Field:create()", "Field:create takes (number), not ()"},
        {"Field.create(5)", "call it with a colon: Field:create"},
        {"Field:create(1):name({})", "Field:name takes (Field, string) or (Field, number), not (Field, table)"},
        {"Field.grow(Array:create())", "Field:grow takes (Field, number, number), not (Array)"},
        {"Orchard:create():pick({1, 'x'})", "Orchard:pick takes (Orchard, table), not (Orchard, table)"},
        {"Orchard:create():burn()", "burn: no water"},
        {"local f = Field:new() f:delete() f:grow()",
         "Field:grow takes (Field, number, number), not (destroyed Field)"},
        {"Point(1, 2):length(3, 4)", "Point:length takes (Point), not (Point, number, number)"},
        {"Point(0 / 0)", "Point:new takes (number, number), not (not a number)"},
        {"io.stdout.x = Field.grow(io.stdout)", "Field:grow takes (Field, number, number), not (userdata)"},
    };
    for (const auto& each : cases)
        EXPECT_TRUE(eval(each.script).ends_with(each.problem)) << eval(each.script);
}

TEST_F(LuaEngineTest, OwnsWhatScriptsMakeForThemselves)
{
    // The loop makes 20 objects that belong to their Lua values, so a collection destroys them.
    // `kept` is still there until the script deletes it, which gives 1 and then 0.
    eval("kept = Field:new(1) for i = 1, 10 do local f = Field:new_local(i) local g = Field(i) end");
    eval("collectgarbage()");
    EXPECT_EQ(Field::alive, 1);
    eval("kept:delete()");
    EXPECT_EQ(Field::alive, 0);

    // Native code may hold on to it.
    auto list = Ref<Array>(Array::create());
    stack.pushObject(list, "Array");
    lua_setglobal(stack.getState(), "list");
    // The list takes a reference of its own, so the object outlives the Lua value that made it.
    eval("list:addObject(Field(3))");
    eval("collectgarbage()");
    EXPECT_EQ(Field::alive, 1);
    EXPECT_EQ(eval("return list:first().size"), "3");
}

TEST_F(LuaEngineTest, ObjectsKeepTheFieldsOfScripts)
{
    const auto remembered = Ref<Field>::adopt(new Field);
    const int write = handler("function(event, field) field.note = event end");
    const int read = handler("function(event, field) return field.note == event end");
    lua.executeEvent(write, "mine", remembered);
    // No script variable holds the object here; the note must live as long as the object does. Lua
    // finalises a userdata in one collection and frees it in a later one, so a single run could
    // miss a loss.
    eval("collectgarbage() collectgarbage()");
    EXPECT_EQ(lua.executeEvent(read, "mine", remembered), 1);

    eval("do local own = Field() own.note = 1 end collectgarbage() collectgarbage()");
    EXPECT_EQ(Field::alive, 1);
}

TEST_F(LuaEngineTest, DeadObjectsAreEmptyValues)
{
    lua_State* const state = stack.getState();
    const auto keep = [&](Object* object, const char* name)
    {
        stack.pushObject(object, "Object");
        lua_setglobal(state, name);
    };
    {
        // Secret is not registered, so the script gets it as a Field, with 4 + 10 from grow. It
        // lives on the native stack and dies at the closing brace, while the global `a` stays
        // behind.
        Secret local;
        keep(&local, "a");
        EXPECT_EQ(eval("return a:grow()"), "14");
    }
    EXPECT_NE(eval("return a:grow()").find("destroyed Field"), std::string::npos);

    auto* const elsewhere = new Field;
    keep(elsewhere, "b");
    std::thread([&] { elsewhere->release(); }).join();
    EXPECT_NE(eval("return b:grow()").find("destroyed Field"), std::string::npos);

    // Another object at the same address is another value.
    alignas(Orchard) char place[sizeof(Orchard)];
    auto* const first = new (place) Orchard;
    keep(first, "c");
    first->~Orchard();
    // Placed in the same memory as the destroyed Orchard. Were the old value reused, the script
    // would see type Orchard; size 8 and type Field show that `d` is new.
    auto* const second = new (place) Field(8);
    keep(second, "d");
    EXPECT_EQ(eval("return d.size"), "8");
    EXPECT_EQ(eval("return tolua.type(d)"), "Field");
    second->~Field();
}

TEST_F(LuaEngineTest, ScriptsMayMoveToAnotherThread)
{
    static Field* lost = nullptr;
    lost = new Field;
    lua_State* const state = stack.getState();
    stack.pushObject(lost, "Object");
    lua_setglobal(state, "field");
    const lua_CFunction lose = [](lua_State*)
    {
        lost->release();
        return 0;
    };
    lua_register(state, "lose", lose);
    std::string answer;
    std::thread([&] { answer = eval("lose() return field:grow()"); }).join();
    EXPECT_NE(answer.find("destroyed Field"), std::string::npos) << answer;
}

TEST_F(LuaEngineTest, CallsHandlers)
{
    const int add = handler("function(a, b) return (a or 0) + (b or 0) end");
    stack.pushInt(3);
    stack.pushNumber(4.9);
    // 3 + 4.9 is 7.9, and the int result drops the fraction.
    EXPECT_EQ(stack.executeFunctionByHandler(add, 2), 7);
    EXPECT_EQ(ScriptHandler(handler("function(seconds) return seconds == 0.5 end")).call(0.5), 1);

    const auto source = Ref<Field>::adopt(new Field(12));
    EXPECT_EQ(lua.executeEvent(handler("function(event, field) return #event + field.size end"), "tap", source), 15);
    auto* const arguments = Array::create();
    for (Object* member : {static_cast<Object*>(String::create("x")), static_cast<Object*>(Integer::create(1)),
                           static_cast<Object*>(Boolean::create(true)), static_cast<Object*>(source)})
        arguments->addObject(member);
    const int types = handler("function(...) local s = '' for _, v in ipairs({...}) do s = s .. type(v) end "
                              "return s == 'stringnumberbooleanuserdata' end");
    EXPECT_EQ(lua.executeEventWithArgs(types, arguments), 1);

    // A handler may let itself go; ids that are not alive do nothing.
    static ScriptHandler own;
    own.reset(handler("function() letGo() return 5 end"));
    const lua_CFunction letGo = [](lua_State*)
    {
        own.reset();
        return 0;
    };
    lua_pushcfunction(stack.getState(), letGo);
    lua_setglobal(stack.getState(), "letGo");
    // Read before the call, as letGo resets `own` while its function is still running.
    const int id = own.getId();
    EXPECT_EQ(own.call(), 5);
    for (const int dead : {id, 0, -1, 12345})
    {
        stack.pushInt(1);
        // The argument has to be taken off the stack even when nothing is called, or the check in
        // the fixture's destructor fails.
        EXPECT_EQ(stack.executeFunctionByHandler(dead, 1), 0);
        lua.removeScriptHandler(dead);
    }

    stack.reset();
    EXPECT_EQ(lua.executeEvent(add, ""), 0);
    // Ids go on rising after a reset, so an id from before can not hit a newer function.
    EXPECT_GT(handler("function() end"), id);
}

TEST_F(LuaEngineTest, AppendsResultsInOrder)
{
    // `results` is how many values are asked for, and the call returns true only if that many
    // could be appended. For 1, {} the 1 stays in `out`, but the table does not fit and the answer
    // is false. Asking for 1 from a function that returns nothing gives false, asking for 0 gives
    // true.
    const struct
    {
        const char* function;
        int results;
        bool isWhole;
        int count;
    } cases[] = {
        {"function() return 'a', 2, true, Array:create() end", 4, true, 4},
        {"function() return 1, {} end", 2, false, 1},
        {"function() end", 1, false, 0},
        {"function() error('x') end", 2, false, 0},
        {"function() return 1, 2 end", 0, true, 0},
    };
    for (const auto& each : cases)
    {
        auto* const out = Array::create();
        EXPECT_EQ(stack.executeFunctionByHandler(handler(each.function), 0, each.results, out), each.isWhole);
        EXPECT_EQ(out->count(), each.count) << each.function;
    }
}

TEST_F(LuaEngineTest, ScriptMayAskForAReset)
{
    const int before = handler("function() return 1 end");
    // The reset has to wait: eval still reads `result` from the old state after the script ends.
    // Meanwhile kept gives 0 for its function, so the sum is 0 + 0. The next eval runs in a new
    // state in which Test was not opened, hence Field is nil.
    EXPECT_EQ(eval("resetScripts() return Array:create():count() + kept(function() end)"), "0");
    EXPECT_EQ(eval("return type(Field)"), "nil");
    EXPECT_EQ(lua.executeEvent(before, ""), 0);
}

TEST_F(LuaEngineTest, CoroutinesCallNativeCodeAndBack)
{
    const auto twice = handler("function(x) return x * 2 end");
    lua_pushinteger(stack.getState(), twice);
    lua_setglobal(stack.getState(), "twice");
    lua_pushcfunction(stack.getState(),
                      [](lua_State* state)
                      {
                          LuaStack& stack = *LuaEngine::instance()->getStack();
                          // callBack runs on the coroutine's own lua_State, and Inside makes the
                          // shared stack work on that one until the scope ends.
                          const LuaStack::Inside inside(state);
                          stack.pushNumber(lua_tonumber(state, 2));
                          const int result =
                              stack.executeFunctionByHandler(static_cast<int>(lua_tointeger(state, 1)), 1);
                          // Takes off just what was pushed in here: argument 2 is read again on
                          // the next line. For i the sum is 2i + i, so the three rounds give 3 + 6
                          // + 9 = 18.
                          stack.clean();
                          lua_pushinteger(state, result + static_cast<int>(lua_tointeger(state, 2)));
                          return 1;
                      });
    lua_setglobal(stack.getState(), "callBack");
    EXPECT_EQ(eval("local sum = 0 "
                   "for x in coroutine.wrap(function() for i = 1, 3 do coroutine.yield(callBack(twice, i)) end end) do "
                   "sum = sum + x collectgarbage() end return sum"),
              "18");
}

/// Any values, nested up to a depth.
LuaValue randomValue(std::mt19937& random, Object* object, int depth)
{
    // At depth 0 the choice stops at 4, which leaves out tables and lists and so ends the
    // recursion.
    switch (random() % (depth ? 8 : 5))
    {
    case 0:
        return static_cast<int>(random());
    case 1:
        // Exponents from -1000 to 999 reach from tiny numbers up to infinity, as 32 random bits
        // times 2 to the 999 may pass the range of a double.
        return std::ldexp(static_cast<double>(random()), static_cast<int>(random() % 2000) - 1000);
    case 2:
        return random() % 2 == 0;
    case 3:
        return std::string(random() % 300, static_cast<char>(random()));
    case 4:
        return {random() % 4 ? object : nullptr, random() % 2 ? "Field" : "Unheard"};
    case 5:
        return LuaValue::Table{{"key", 1}};
    default:
        LuaValue::List list;
        for (unsigned i = random() % 5; i > 0; --i)
            list.push_back(randomValue(random, object, depth - 1));
        return list;
    }
}

TEST_F(LuaEngineTest, AnyCallLeavesTheStackAsItWas)
{
    std::vector<int> handlers = {0, -1, 99999};
    for (const char* function :
         {"function(...) return ... end", "function(a) return a.b.c end", "function(...) return #{...}, nil, ... end",
          "function(a) return a:grow() end", "function() error({}) end", "function(...) return select(-1, ...) end",
          "function(a) own = own or {} own[#own % 50 + 1] = a return own[1] end",
          "function() return coroutine.wrap(function() error('inside') end)() end"})
        handlers.push_back(handler(function));

    std::mt19937 random(7);
    lua_State* const state = stack.getState();
    auto object = Ref<Field>::adopt(new Field);
    for (int round = 0; round < 20000; ++round)
    {
        if (random() % 50 == 0)
            object = Ref<Field>::adopt(new Field);
        int pushed = 0;
        for (unsigned i = random() % 4; i > 0; --i)
            pushed += stack.pushValue(randomValue(random, object, 3));
        ASSERT_EQ(lua_gettop(state), pushed);

        const int called = handlers[random() % handlers.size()];
        // From -1 to 4, while at most 3 values were pushed, so impossible counts come up too.
        const int arguments = static_cast<int>(random() % 6) - 1;
        const bool isPossible = arguments >= 0 && arguments <= pushed;
        if (random() % 2)
            stack.executeFunctionByHandler(called, arguments);
        else
            stack.executeFunctionByHandler(called, arguments, static_cast<int>(random() % 5) - 1, Array::create());
        // A possible call takes its arguments and leaves the rest: 3 pushed and 2 used leave 1. An
        // impossible count, such as 4 of 3, empties the stack.
        ASSERT_EQ(lua_gettop(state), isPossible ? pushed - arguments : 0);
        stack.clean();
        if (round % 100 == 0)
            AutoreleasePool::drain();
    }
}

TEST_F(LuaEngineTest, TheStackCanNotOverflow)
{
    for (int i = 0; i < 20000; ++i)
        stack.pushInt(i);
    // 20000 is past what the stack takes, so values are refused from some point on, and a call
    // without room returns 0.
    EXPECT_FALSE(stack.pushValue("one more"));
    EXPECT_EQ(stack.executeFunctionByHandler(handler("function() return 1 end"), 1), 0);
    stack.clean();
}

TEST_F(LuaEngineTest, BrokenScriptsOnlyFail)
{
    const std::string script =
        "local f = Field:create(3) for i = 1, 3 do f:grow(i, 2) end local p = Point(1, 2) * 3 "
        "local a = Array:create() a:addObject(f) f = a:first() f.size = f:name('x') == 'y' and 1 "
        "or #cjson.encode({p.x, p.y}) assert(pcall(f.grow, f)) return tolua.cast(f, 'Orchard')";
    std::mt19937 random(11);
    for (int round = 0; round < 3000; ++round)
    {
        std::string broken = script;
        for (unsigned i = 1 + random() % 3; i > 0; --i)
        {
            const size_t from = random() % broken.size();
            const size_t length = random() % 12;
            const std::string piece = script.substr(random() % script.size(), random() % 12);
            // Up to 11 characters give way to up to 11 others from the script itself, so the
            // pieces stay close to real Lua. Three rounds can not empty a text this long, which
            // keeps the modulo above valid.
            broken.replace(from, length, piece);
        }
        // Endless loops are the one thing that is not survived.
        if (broken.find("for i = 1, 3 do") == std::string::npos)
            continue;
        lua.executeString(broken.c_str());
        ASSERT_EQ(lua_gettop(stack.getState()), 0) << broken;
    }
}

class ScriptFilesTest : public LuaEngineTest
{
protected:
    ScriptFilesTest()
    {
        std::filesystem::remove_all(folder);
        lua.addSearchPath(folder);
        eval("runs = 0");
    }
    ~ScriptFilesTest() override { std::filesystem::remove_all(folder); }

    void write(const std::string& name, const std::string& text)
    {
        const std::filesystem::path path = folder + "/" + name;
        std::filesystem::create_directories(path.parent_path());
        // The temporary stream is closed at the end of this statement, so the file is complete
        // before a script loads it.
        std::ofstream(path) << text;
    }

    const std::string folder = testing::TempDir() + "meadowrun-scripts";
};

TEST_F(ScriptFilesTest, OneFileHasOneState)
{
    write("feature/shop.lua", "runs = runs + 1 return {}");
    // The four spellings name one file, which runs once; the later require calls give back the
    // same table. executeFile does not look at that and runs it again, hence 2.
    for (const char* name : {"feature/shop", "feature/shop.lua", "feature//shop.lua", "feature.shop"})
        EXPECT_EQ(lua.requireFile(name), 0) << name;
    EXPECT_EQ(eval("return require 'feature.shop' == require('feature/shop') and runs"), "1");
    EXPECT_EQ(lua.executeFile("feature/shop.lua"), 0);
    EXPECT_EQ(eval("return runs"), "2");
}

TEST_F(ScriptFilesTest, BrokenFilesFailAndMayBeTriedAgain)
{
    write("inner.lua", "this is no Lua");
    write("outer.lua", "require 'inner' runs = runs + 1");
    // `outer` stops at its first statement, so `runs` stays 0 and neither file counts as loaded.
    // Once `inner` is rewritten, the same call runs `outer` to its end, which makes 1.
    EXPECT_NE(lua.requireFile("outer"), 0);
    EXPECT_NE(lua.executeFile("inner"), 0);
    EXPECT_NE(lua.executeFile("nowhere"), 0);
    EXPECT_NE(eval("return problem").find("nowhere"), std::string::npos);
    write("inner.lua", "return 1");
    EXPECT_EQ(lua.requireFile("outer"), 0);
    EXPECT_EQ(eval("return runs"), "1");

    // What goes wrong inside of a file that is being loaded is not that file's end.
    write("breaks.lua", "error('inside')");
    write("goes-on.lua", "runs = runs + 1 assert(requireFile('breaks') ~= 0)");
    // The first round raises `runs` from 1 to 2 although `breaks` fails inside; the second finds
    // goes-on already loaded and does not run it.
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(lua.requireFile("goes-on"), 0);
    EXPECT_EQ(eval("return runs"), "2");

    // Compiled code can crash Lua.
    write("compiled.lua", "\x1bLuaQ");
    EXPECT_NE(lua.executeFile("compiled"), 0);
}

TEST_F(ScriptFilesTest, TheDecoderSeesEveryFile)
{
    write("secret.lua", "~runs = 7");
    lua.setFileDecoder(
        [](std::string& bytes)
        {
            // Returning false refuses the file, so the plain one does not run and `runs` stays 7.
            if (!bytes.starts_with("~"))
                return false;
            bytes.erase(0, 1);
            return true;
        });
    write("plain.lua", "runs = 8");
    EXPECT_EQ(lua.requireFile("secret"), 0);
    EXPECT_NE(lua.requireFile("plain"), 0);
    EXPECT_EQ(eval("return runs"), "7");
    // The engine is shared, and a decoder left in place would refuse the files of later tests.
    lua.setFileDecoder({});
}

TEST_F(ScriptFilesTest, TheGamesLibrary)
{
    lua.addSearchPath("scripts");
    ASSERT_EQ(lua.executeString("require 'ZAZiv'"), 0);
    // The first function fails, yet the second must still get the arguments; moment 7 has no
    // function and does nothing.
    EXPECT_EQ(eval("onGameMoment(6, function() error('one') end) onGameMoment(6, function(a) first = a[1] end) "
                   "LUA_GLOBAL_CALL(6, {true}) LUA_GLOBAL_CALL(7) return first"),
              "true");
    // `sum` is 5, so the status of add and the result for the unknown forget must make up the last
    // 1 together.
    EXPECT_EQ(eval("local call = dispatcher { add = function(a, b) return a + b end } "
                   "local status, sum = call('add', {2, 3}) return status + sum + call('forget', {})"),
              "6");
}
}
