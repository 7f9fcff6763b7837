/*
 * Builds graphics contexts for screens of chosen size and platform, and checks the design
 * resolution, scales and resource folders they settle on. Each context works through global state:
 * the Director's view and content scale factor, the target platform, the texture conversion flag
 * and the order of resolution folders. contextFor therefore resets most of that before init, and
 * the fixture's destructor puts it back for the tests that follow. Results read from the view
 * belong to the latest context made.
 */
#include "Framework/Graphics/CGraphicsContext.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Device.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scene/View.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Library/Files/IFileManager.h"
#include "Tests/Support/Services.h"

#include <gtest/gtest.h>

using namespace engine;

class CGraphicsContextTest : public testing::Test
{
protected:
    ~CGraphicsContextTest() override
    {
        // The Director points at the fixture's own view, so it must let go before that member is
        // destroyed.
        Director::instance()->setView(nullptr);
        Director::instance()->setContentScaleFactor(1);
        setTargetPlatform(Platform::Android);
        Texture::forceConvert8888To4444 = false;
        Files::setResolutionOrder({});
    }

    /// A context for a new screen of so many pixels.
    Zentik::CGraphicsContext contextFor(const Size& pixels, Platform platform = Platform::Android,
                                        float deviceScale = 1)
    {
        // Starts from a fresh view and factor, or the settings of an earlier context in the same
        // test would carry over into this one.
        view = View();
        view.setFrameSize(pixels);
        view.setDeviceScale(deviceScale);
        Director::instance()->setView(&view);
        Director::instance()->setContentScaleFactor(1);
        setTargetPlatform(platform);
        Texture::forceConvert8888To4444 = false;
        Zentik::CGraphicsContext context;
        context.init();
        return context;
    }

    Services services;
    View view;
};

TEST_F(CGraphicsContextTest, BringsDesignLengthsToTheScreen)
{
    // The height is fixed at 640, so a unit is 1080 / 640 = 1.6875 pixels and the width follows
    // from it. Lengths given to the adjusting methods are for 480 x 320: 240 is half the width and
    // becomes half of 1137.78, and 160 becomes 320.
    const Zentik::CGraphicsContext context = contextFor({1920, 1080});
    EXPECT_FLOAT_EQ(context.getRefWidth(), 1920 / 1.6875f);
    EXPECT_FLOAT_EQ(context.getRefHeight(), 640);
    EXPECT_EQ(view.getDesignResolution(), context.getResolutionSize());
    EXPECT_FLOAT_EQ(context.adjustedX(240), 568.88889f);
    EXPECT_FLOAT_EQ(context.adjustedY(160), 320);
    EXPECT_EQ(context.adjustedScale(1), 2);
    // 13.7 doubled is 27.4, which comes out as the whole number 27.
    EXPECT_EQ(context.adjustedFontSize(13.7f), 27);
    EXPECT_FLOAT_EQ(context.adjustedXDraw(context.getRefWidth()), 1920);
    EXPECT_FLOAT_EQ(context.getAdjustedXFactor(), 1);

    // Must come last, since it replaces the view checked above. This 4:3 screen would be too
    // narrow at a height of 640, so the width stays 960 and the height grows to 720.
    EXPECT_EQ(contextFor({2048, 1536}).getResolutionSize(), Size(960, 720));
}

TEST_F(CGraphicsContextTest, MovesNodesByTheMarginsBesideTheDesign)
{
    const Zentik::CGraphicsContext context = contextFor({1600, 800});
    // Replaces the design that init chose, to get margins. The smaller of 1600 / 960 and 800 / 640
    // counts, 1.25, so the design covers 1200 of the 1600 pixels. The factors below follow the
    // view as it is now.
    view.setDesignResolution(960, 640, View::showAll);
    EXPECT_FLOAT_EQ(context.getAdjustedXFactor(), 1600 / 1200.0f);
    EXPECT_FLOAT_EQ(context.getAdditionXFactor(), 160) << "200 pixels on each side, 1.25 for a unit";
    Node node;
    node.setPosition(10, 20);
    context.nodePositionAdj(&node);
    EXPECT_FLOAT_EQ(node.getPositionX(), 170);
    // Moves by both margins, 320, on top of the 160 already added; the height stays as it was.
    context.nodePositionAdj1(&node);
    EXPECT_FLOAT_EQ(node.getPositionX(), 490);
    EXPECT_EQ(node.getPositionY(), 20);
}

TEST_F(CGraphicsContextTest, SavesMemoryOnSmallScreens)
{
    // The limit lies between heights of 640 and 720, and 640 itself still counts as small.
    const struct
    {
        Size pixels;
        bool is16Bit;
    } cases[] = {{{960, 540}, true}, {{1280, 640}, true}, {{1280, 720}, false}};
    for (const auto& [pixels, is16Bit] : cases)
    {
        Zentik::CGraphicsContext context = contextFor(pixels);
        EXPECT_EQ(context.is16BitMode(), is16Bit) << pixels.height;
        EXPECT_EQ(Texture::forceConvert8888To4444, is16Bit);
        // Goes to the opposite mode first and then back, so each screen makes both changes
        // whatever it started with.
        for (const bool on : {!is16Bit, is16Bit})
        {
            context.set16BitMode(on);
            EXPECT_EQ(context.getResolutionType(),
                      on ? Zentik::ResolutionTypeAndroid : Zentik::ResolutionTypeAndroidHD);
            EXPECT_EQ(Texture::forceConvert8888To4444, on);
            EXPECT_EQ(context.getScreenSize(), pixels);
            EXPECT_NEAR(context.getAdditionXFactor(), 0, 0.001f) << "the design fills the screen";
        }
    }
    // The last screen ended with 16-bit mode off, which selects the large folder.
    EXPECT_EQ(services.getResourceManager()->getResourceFolderForDevice(), "android");

    const std::string folder = Files::getWritablePath() + "screens/";
    Files::addSearchPath(folder);
    for (const char* name : {"android", "android_ld"})
        services.getFileManager()->createDirectoryAtPath((folder + name).c_str());
    // The same name lies in both folders, so the path found shows which folder is searched first.
    Files::replace(folder + "android/sky.txt", "large");
    Files::replace(folder + "android_ld/sky.txt", "small");
    contextFor({1280, 720});
    EXPECT_EQ(Files::fullPath("sky.txt"), folder + "android/sky.txt");
    contextFor({960, 540});
    EXPECT_EQ(Files::fullPath("sky.txt"), folder + "android_ld/sky.txt");
}

TEST_F(CGraphicsContextTest, FitsPhonesAndPads)
{
    using namespace Zentik;
    const struct
    {
        Platform platform;
        Size pixels;
        int type;
        Size resolution;
        // For phones the design and content scales multiply to 2, for pads to 1. On the 812 x 375
        // phone, 375 / 320 is 1.171875 and 640 / 375 is 1.706667.
        float designScale;
        float contentScale;
        float deviceScale = 1;
    } cases[] = {
        {Platform::IPhone, {480, 320}, ResolutionTypeiPhoneHD, {480, 320}, 1, 2},
        {Platform::IPhone, {1136, 640}, ResolutionTypeiPhone5HD, {568, 320}, 1, 2},
        {Platform::IPhone, {2436, 1125}, ResolutionTypeiPhone5HD, {812, 375}, 375 / 320.0f, 2 * 320 / 375.0f, 3},
        {Platform::IPad, {2048, 1536}, ResolutionTypeiPad, {1024, 768}, 1, 1},
        {Platform::IPad, {2388, 1668}, ResolutionTypeiPad, {1024, 1668 / (2388 / 1024.0f)}, 0.931323f, 1.073741f},
        {Platform::IPad, {1200, 1000}, ResolutionTypeiPad, {921.6f, 768}, 0.9f, 1 / 0.9f},
    };
    // A pad wider than 4:3 keeps the width of 1024 and loses height: 2388 x 1668 gives 715.26, and
    // 715.26 / 768 is 0.931323. A narrower one keeps 768 and loses width: 1200 x 1000 gives 921.6,
    // and 921.6 / 1024 is 0.9.
    for (const auto& [platform, pixels, type, resolution, designScale, contentScale, deviceScale] : cases)
    {
        const CGraphicsContext context = contextFor(pixels, platform, deviceScale);
        EXPECT_EQ(context.getResolutionType(), type) << pixels.width;
        EXPECT_FLOAT_EQ(context.getRefWidth(), resolution.width);
        EXPECT_FLOAT_EQ(context.getRefHeight(), resolution.height);
        EXPECT_NEAR(context.getDesignScale(), designScale, 1e-5f);
        EXPECT_NEAR(Director::instance()->getContentScaleFactor(), contentScale, 1e-5f);
        EXPECT_EQ(context.getScreenRoundedRectangleOffset(), context.isIphoneX() ? 30 : 0);
    }
}
