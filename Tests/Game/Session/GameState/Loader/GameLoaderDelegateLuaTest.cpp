/*
 * Runs a load whose delegate and steps are Lua objects made by the script itself. The script
 * executes and ends each step by hand, and its notes show in which order the loader calls back.
 */
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

TEST(GameLoaderDelegateLua, AScriptRunsItsOwnLoad)
{
    // Declared first and so destroyed last, after the scripts and the services.
    const engine::AutoreleasePool pool;
    const GameServices services;
    const Scripts scripts(*services->getLuaService());
    scripts.run(R"(
        local delegate = GameLoaderDelegateLua:create(function(...) note('ended', ...) end,
                                                      function(...) note('all ended', ...) end, 7)
        local loader = QMGameLoader:createGameLoader(delegate)
        local steps = {}
        for i = 0, 1 do
            steps[i] = GameLoadStepLua:create(LOADSTEP_LUA + i, function(...) note('runs', ...) end)
            loader:addLoadStep(steps[i])
        end
        loader:start()
        for i = 0, 1 do
            steps[i]:execute()
            steps[i]:endStep('', 0)
        end
        loader:delete()
        GameLoaderDelegateLua:destroy(delegate))");
    // Ending 100000 reports that step; ending 100001, the last, reports the whole load instead.
    // Both carry the 7 given to the delegate.
    EXPECT_EQ(scripts.takeNotes(), "runs 100000;ended 7 100000;runs 100001;all ended 7;");
}
