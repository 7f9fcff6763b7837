/*
 * Lets fireworks burn on the stage until they remove themselves, within 1200 rounds of the loop.
 */
#include "Game/UI/Fx/Fireworks.h"

#include "Tests/Game/UI/Fx/EffectsTest.h"

using FireworksTest = EffectsTest;

TEST_F(FireworksTest, BurnOutOneByOneAndLeaveNothing)
{
    const engine::Weak<Fireworks> fireworks = Fireworks::create(6);
    stage.add(fireworks);
    int most = 0;
    for (int frame = 0; frame < 60 * 20 && fireworks; ++frame)
    {
        // This frame may destroy the fireworks, which empties the weak pointer, so it is tested
        // again.
        stage.run();
        if (!fireworks || fireworks->getChildCount() <= most)
            continue;
        most = fireworks->getChildCount();
        stage.run(18);
        stage.save("fx-fireworks");
    }
    EXPECT_GE(most, 1);
    EXPECT_FALSE(fireworks);
}
