/*
 * Checks that an object of the Lua kind takes its behaviour from a script: the factory gives
 * nothing while the script is absent, and afterwards each call on the object goes to one Lua
 * function, with the name of the operation first and its arguments behind.
 */
#include "Game/Objects/LuaMapObject.h"

#include "Game/Objects/AreaData.h"
#include "Game/Objects/UIFactory.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

TEST(LuaMapObject, LivesInTheScripts)
{
    const GameServices services;
    const Scripts scripts(*services->getLuaService());
    const auto item = engine::Ref<StoreData>::adopt(new StoreData);
    item->setId(7);
    const auto record = engine::Ref<AreaData>::adopt(new AreaData(item));
    EXPECT_FALSE(UIFactory::createLuaMapObject(record)) << "without its script";

    scripts.write("common/GameMapLuaController.lua", R"(
        function InitializeLuaMapObject(object) return object:getId() == 7 end
        function ExecuteAreaBaseFunction(object, operation, ...)
            note(operation, ...)
            if operation == 'getRemainingTime' then return 12.9 end
        end)");
    auto* const object = dynamic_cast<LuaMapObject*>(UIFactory::createLuaMapObject(record));
    ASSERT_TRUE(object);
    EXPECT_TRUE(object->m_baseSprite);
    // Lua answers 12.9 and the whole number drops the fraction. The next operation gets no answer
    // from the script, which counts as 0.
    EXPECT_EQ(object->getRemainingTime(), 12);
    EXPECT_EQ(object->getOpForQuicken(), 0);
    object->onGuideProduct(5);
    EXPECT_EQ(scripts.takeNotes(), "getRemainingTime;getOpForQuicken;onGuideProduct 5;");
}
