/*
 * Checks that a Lua handler hears of the download it was given for and not of another. The tests
 * call the success and failure methods of the delegates themselves, so no download has to finish,
 * and then read what the handlers noted. LuaResourceZipDownloaderDelegate is one shared object
 * that makes listeners, while LuaResDownloader returns a delegate that is released after use.
 */
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Scripting/LuaResDownloader.h"
#include "Game/Common/Scripting/LuaResourceZipDownloaderDelegate.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

namespace
{
class ScriptDownloadsTest : public testing::Test
{
protected:
    engine::AutoreleasePool pool;
    GameServices services;
    const Scripts scripts{*services->getLuaService()};
};
}

TEST_F(ScriptDownloadsTest, EachReportsToWhomItWasStartedFor)
{
    using Delegate = LuaResourceZipDownloaderDelegate;
    scripts.write("boat/controller.lua", "function boat_zipDownloadSuccess(tag) note('boat', tag) end");
    services->getFeatureManager()->add(new Zentik::CFeature("boat", false));

    Delegate* const shared = Delegate::sharedInstance("gallery", 1);
    shared->registerScriptHandler(scripts.keep("function(result) note('first', result) end"));
    // A listener keeps the handler that was registered when it was made, so registering another
    // one later leaves it untouched.
    CResourceZipDownloaderDelegate* const first = shared->createListener();
    shared->registerScriptHandler(scripts.keep("function(result) note('second', result) end"));
    CResourceZipDownloaderDelegate* const second = shared->createListener();
    // The same object now has a new name and tag: the listener made next calls
    // boat_zipDownloadSuccess with 3, and so does the shared object itself.
    EXPECT_EQ(Delegate::sharedInstance("boat", 3), shared);
    CResourceZipDownloaderDelegate* const third = shared->createListener();
    third->zipDownloadSuccess(nullptr);
    second->zipDownloadSuccess(nullptr);
    first->zipDownloadFailure(nullptr);
    shared->zipDownloadSuccess(nullptr);
    EXPECT_EQ(scripts.takeNotes(), "boat 3;second succ;first fail;boat 3;");

    shared->end();
    // A listener made before end() stays silent after it.
    third->zipDownloadSuccess(nullptr);
    EXPECT_EQ(scripts.takeNotes(), "");
    Delegate::sharedInstance("boat", 4)->end();
}

TEST_F(ScriptDownloadsTest, AScriptHearsOfItsOwnDownload)
{
    Zentik::CResourceManager* const resources = services->getResourceManager();
    resources->setCacheRootPath((scripts.folder + "cache").c_str());
    const auto find = [&](const char* path)
    { return resources->getRemoteResource(path, path, Zentik::ResourceTypeFile, true); };
    const auto listener = [&]
    { return scripts.keep("function(result, resource) note(result, resource:getRemotePath()) end"); };

    writeFile(scripts.folder + "cache/here.png", "x");
    Zentik::CRemoteResource* const present = find("here.png");
    present->setLocalVersion("_1");
    // The file is in the cache and has a local version, so no delegate is needed: the result is
    // null and the handler still hears "succ". Handler 0 adds no note.
    EXPECT_FALSE(LuaResDownloader::download(present, listener()));
    EXPECT_FALSE(LuaResDownloader::download(present, 0));

    CResourceZipDownloaderDelegate* const delegate = LuaResDownloader::download(find("missing.png"), listener());
    ASSERT_TRUE(delegate);
    // No resource is passed here, yet the note names missing.png, so the delegate supplies the
    // resource itself.
    delegate->zipDownloadFailure(nullptr);
    LuaResDownloader::release(delegate);
    EXPECT_EQ(scripts.takeNotes(), "succ here.png;fail missing.png;");
}
