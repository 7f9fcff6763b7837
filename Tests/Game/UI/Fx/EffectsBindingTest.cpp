/*
 * Runs a Lua script that makes effects through the bindings and compares what it notes down with
 * one string. Both modules have to be opened before the script can name their classes.
 */
#include "Engine/Script/ScriptClass.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"
#include "Tests/Support/Scripts.h"

using EffectsBindingTest = EffectsTest;

TEST_F(EffectsBindingTest, ScriptsMakeAndSteerEffects)
{
    const Scripts scripts(*services->getLuaService());
    engine::openScriptModule(scripts.stack.getState(), "Engine");
    engine::openScriptModule(scripts.stack.getState(), "Game");
    scripts.run(R"(
        local points = PointArray:create()
        points:addPoint(Point(0, 0))
        points:addPoint(Point(100, 0))
        note(math.floor(ApproxBezierSpline:create(points, 0.5):getPoint(0.5).x + 0.5))

        local light = LightSpot:create(0.8, 0.95)
        light:setup(20, 30, 10, true, false, false)
        note(light:getX(), light:getRadius(), tostring(light:isInLightArea(Point(25, 30))))

        LightSpot:create(1, 1, 300) -- a hard edge, as dark as can be

        local large = Node:create()
        large:setScale(2)
        note(FX:getWorldspaceScale(large))

        local reward = CollectRewardData()
        reward:parse('nor_saw', 3)
        note(reward.kind, reward.amount)

        Fireworks:create(2)
        local dust = DustContainerV2()
        dust:setLineState(0, 2, true)
        note(tostring(dust:getLineState(2, 0)), FX:createMsgNumTip(0) and 'badge' or 'none'))");
    // A semicolon ends each note and a space parts its values. The light at (20, 30) with radius
    // 10 holds (25, 30), which is 5 away; the line set from 0 to 2 is also found from 2 to 0, and
    // a count of 0 makes no badge.
    EXPECT_EQ(scripts.takeNotes(), "50;20 10 true;2 2;12 3;true none;");
}
