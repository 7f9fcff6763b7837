/*
 * Checks when the console layer may be shown and which page it opens. The server's configuration
 * goes through a JSON reader into the console controller, and the layer asks that controller
 * whether to appear. A tap on the layer opens a web view through Java, which the Java machine
 * notes down.
 */
#include "Game/Common/Console/CConsoleLayer.h"
#include "Game/Common/Console/CConsoleController.h"

#include "Engine/Files/Files.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

class Console : public testing::Test
{
protected:
    Console()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
    }
    // The controller is shared by the whole process; without this the next test would start with
    // the console already allowed.
    ~Console() override { CConsoleController::instance()->clear(); }

    static void configure(const std::string& tools)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(tools.data(), tools.size()));
        CConsoleController::instance()->parseConfig(reader.getRootDataObject());
    }

    const GameServices services;
    JavaMachine java;
    Stage stage{{1138, 640}};
};

TEST_F(Console, ShowsOnlyWhereTheServerAllowsIt)
{
    EXPECT_FALSE(CConsoleLayer::show());
    configure(R"({"enable": 1, "user_name": "ann"})");
    // Neither a list nor an object without the earlier fields may undo what was configured: the
    // name stays and the console can still be shown.
    configure("[1]");
    configure(R"({"pass": "x"})");
    EXPECT_EQ(CConsoleController::instance()->getUserName(), "ann");
    EXPECT_TRUE(CConsoleLayer::show());
    stage.run(3);
    stage.save("console");
}

TEST_F(Console, OpensThePageOverASafeConnectionOnly)
{
    // The characters &, = and # have a meaning in an address. They must arrive encoded, or the
    // name would add a farmid parameter of its own.
    configure(R"({"enable": 1, "user_name": "ann&farmid=1", "pass": "a#b"})");
    for (const std::string address : {"http://farm/", "https://farm/"})
    {
        services->getWebContext()->setServiceURL(address.c_str());
        ASSERT_TRUE(CConsoleLayer::show());
        stage.run();
        // Drops the notes made so far, so that what follows comes from the tap.
        java.takeNotes();
        stage.tap({569, 360});
        stage.run(2, 0.4f);
        // The text ends at an ampersand, so further parameters may follow without breaking the
        // test.
        const auto opened = Contains(HasSubstr("openWebView(https://farm/tools/?uname=ann%26farmid%3D1&pass=a%23b&"));
        if (address == "http://farm/")
            EXPECT_THAT(java.takeNotes(), Not(Contains(HasSubstr("openWebView("))));
        else
            EXPECT_THAT(java.takeNotes(), opened);
        // Takes the layer away, so the second address starts with a scene of its own.
        stage.scene()->removeAllChildren();
    }
}
