/*
 * Checks that the engine, the library and the game share one application object, and that its
 * factory makes a reader for each of two formats.
 */
#include "Game/Session/Application/GameApplication.h"

#include "Framework/Serialize/IDataObject.h"
#include "Framework/Serialize/IDataReader.h"
#include "Game/Session/Application/CQMObjectFactory.h"

#include <gtest/gtest.h>

TEST(GameApplication, IsTheEngineObjectFromTheStart)
{
    // This comes before the test's first getApp(), which might otherwise be what creates the
    // object.
    EXPECT_TRUE(engine::Application::instance()) << "nobody has asked for it yet";
    EXPECT_EQ(engine::Application::instance(), getApp());
    EXPECT_EQ(Zentik::getLibraryGlobal(), getApp());

    auto* const factory = dynamic_cast<CQMObjectFactory*>(getApp()->getObjectFactory());
    ASSERT_TRUE(factory);
    EXPECT_EQ(factory->getRetainCount(), 1);

    const std::unique_ptr<Zentik::IDataReader> json(factory->createDataReader(0));
    ASSERT_TRUE(json->parse("{\"a\": 1}", 8));
    EXPECT_EQ(json->getRootDataObject()->getInt32("a", 0), 1);
    const std::unique_ptr<Zentik::IDataReader> packed(factory->createDataReader(1));
    // The literal is split because a hex escape takes in as many hex digits as follow, and the
    // letter a is one of them.
    ASSERT_TRUE(packed->parse("\x81\xA1"
                              "a\x01",
                              4));
    EXPECT_EQ(packed->getRootDataObject()->getInt32("a", 0), 1);
}
