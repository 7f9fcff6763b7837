/*
 * Checks how packages delivered with the game are put into the resource folder instead of being
 * downloaded. The fixture writes a list of four packages and a table of what the server offers,
 * and start runs a new CPreloadResourceManager until all four are processed. What was copied is
 * read from the calls that the Java side noted. What one run leaves for the next is in the files
 * and in the table of the device.
 */
#include "Framework/Resourcing/CPreloadResourceManager.h"

#include "Tests/Support/Downloads.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{
class Places : public CPreloadItemPathResolver
{
public:
    bool onResolveItemPath(const std::string& name, PreloadItemPathResolveResult& result) override
    {
        // Cuts off the five letters of "icon/", so "icon/c.png" becomes "c.png". The cut comes
        // before the check, so a name needs at least five characters or substr throws.
        result = {name.substr(5), false};
        return name.starts_with("icon/");
    }
};

class CPreloadResourceManagerTest : public testing::Test
{
protected:
    CPreloadResourceManagerTest()
    {
        std::filesystem::remove_all(root + "Config");
        device.services.getConfigurationManager()->setCacheRootPath((root + "Config").c_str());
        engine::Files::addSearchPath(root + "packaged", true);
        writeFile(root + "packaged/config/preload_list.json",
                  R"({"a/b.zip":"_3","icon/c.png":"_1","old.zip":"_1","unknown.zip":"_1"})");
        // Only a/b.zip and icon/c.png match the packaged list. For old.zip the server has _2 while
        // _1 is packaged, and unknown.zip isn't in the table, so neither is copied although both
        // count as processed.
        for (const auto& [name, version] : {std::pair{"a/b.zip", "_3"}, {"icon/c.png", "_1"}, {"old.zip", "_2"}})
            device.resources->fillTable(name, version, nullptr);
        java.answer("NQMUtils.unzip", true);
        java.answer("NQMUtils.copyFile", true);
    }

    /// What was copied, by the calls to the Java side.
    std::vector<std::string> start()
    {
        CPreloadResourceManager preloads;
        preloads.init(std::make_unique<Places>().get());
        preloads.startCache();
        int processed = 0;
        int total = 0;
        EXPECT_TRUE(runUntil(
            [&]
            {
                preloads.getProgress(processed, total);
                return processed == total;
            }));
        EXPECT_EQ(total, 4);
        preloads.update(0);
        std::vector<std::string> notes = java.takeNotes();
        std::erase_if(notes, [](const std::string& note) { return note.find("preload_packages") == note.npos; });
        return notes;
    }
    std::string localVersion(const char* name) const
    {
        const char* const version = device.resources->getRemoteResource(name)->getLocalVersion();
        return version ? version : "(null)";
    }

    // The order matters: device is built from root, so root has to be initialized before it.
    const JavaMachine java;
    const std::string root = engine::Files::getWritablePath() + "preload/";
    Installation device{root, root};
};
}

TEST_F(CPreloadResourceManagerTest, CopiesWhatTheServerOffersOnce)
{
    const std::string cache = root + "Resources";
    EXPECT_THAT(start(), ElementsAre("NQMUtils.unzip(config/preload_packages/a/b_3.zip, " + cache + "/a/)",
                                     "NQMUtils.copyFile(config/preload_packages/icon/c_1.png, " + cache + "/c.png)"));
    EXPECT_EQ(localVersion("a/b.zip") + localVersion("icon/c.png") + localVersion("old.zip"), "_3_1(null)");
    EXPECT_EQ(readFile(root + "Config/file_preloaded.json"), R"({"a/b.zip":"_3","icon/c.png":"_1"})");
    EXPECT_TRUE(std::filesystem::exists(root + "Config/resourceVersion.plist"));
    EXPECT_THAT(start(), IsEmpty());
}

TEST_F(CPreloadResourceManagerTest, TriesAgainWhatFailed)
{
    java.answer("NQMUtils.unzip", false);
    java.answer("NQMUtils.copyFile", false);
    EXPECT_EQ(start().size(), 2u);
    EXPECT_EQ(localVersion("a/b.zip") + localVersion("icon/c.png"), "(null)(null)");
    // A failed copy records no local version, so the next start tries both again.
    EXPECT_EQ(start().size(), 2u);

    // Nobody waits for workers that don't come.
    QMThreadPool::Stop();
    // With the pool stopped, start still has to see all four processed, only without any copying.
    EXPECT_THAT(start(), IsEmpty());
}
