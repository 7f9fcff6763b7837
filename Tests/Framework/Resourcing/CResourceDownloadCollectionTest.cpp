/*
 * Checks downloading from the choice of server to the files on the device, with a local game
 * server or with a WebRecorder that only collects the requests. The fixture offers files under b/
 * of the server and lists them in the version table. Batch starts a CResourceDownloadCollection,
 * waits for its completion and returns how each resource ended. The tests then compare the cache
 * folder, the requested URLs and the recorded local versions. The later tests use
 * CResourceWebRequest and CResourceDownloaderPro directly, or kill a process that is storing.
 */
#include "Framework/Resourcing/CResourceDownloadCollection.h"

#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Framework/Resourcing/ResourceDownloadUserData.h"
#include "Library/Debugging/CError.h"
#include "Tests/Support/Downloads.h"
#include "Tests/Support/FullDisk.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>

#include <csignal>
#include <sys/wait.h>

using namespace Zentik;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using testing::UnorderedElementsAre;

namespace
{
/// Notes "+a.zip" and "-b.zip".
class Batch : public IResourceDownloadCollectionDelegate
{
public:
    void onOneResourceDownloadCompleted(bool success, CRemoteResource* resource, CResourceWebRequest*) override
    {
        ends.push_back((success ? "+" : "-") + std::string(resource->getRemotePath()));
    }
    void onAllResourceDownloadCompleted(CResourceDownloadCollection*) override { ++completions; }

    std::vector<std::string> run()
    {
        ends.clear();
        completions = 0;
        collection.startDownload();
        EXPECT_TRUE(runUntil([this] { return completions > 0; }));
        return ends;
    }

    std::vector<std::string> ends;
    int completions = 0;
    // Declared last so that it is destroyed first, while the members that its callbacks write to
    // still exist.
    CResourceDownloadCollection collection{this};
};

class CResourceDownloadCollectionTest : public testing::Test
{
protected:
    CResourceDownloadCollectionTest() { resources->setRetryCount(0); }

    /// What the server offers, on the device as the path without extension.
    CRemoteResource* offer(const std::string& name, const std::string& bytes, ResourceType type = ResourceTypeZip)
    {
        // The server's file carries the version in front of the extension: "full/1.zip" is written
        // as b/full/1_2.zip.
        const size_t dot = name.rfind('.');
        writeFile(content + "b/" + name.substr(0, dot) + "_2" + name.substr(dot), bytes);
        // The listed size is one too large, 8 for the 7 bytes of "picture", so these tests pass
        // only if the digest decides and not the size.
        const std::string version = "_2#" + std::to_string(bytes.size() + 1) + "#" + md5Hex(bytes);
        resources->fillTable(name.c_str(), version.c_str(), nullptr);
        // A plain file and a kept archive stay under their full name, while any other archive is
        // named by the folder it unpacks to: "zip/1.zip" becomes "zip/1".
        const bool isKept = type == ResourceTypeFile || type == ResourceTypeKeptZip;
        const std::string path = isKept ? name : name.substr(0, dot);
        return resources->getRemoteResource(name.c_str(), path.c_str(), type, false);
    }

    std::string prepare()
    {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(content);
        return content;
    }

    const std::string folder = engine::Files::getWritablePath() + "downloads/";
    const std::string content = folder + "server/";
    const std::string cache = folder + "device/Resources/";
    // The call to prepare sits in this initializer so that the folder is emptied before the device
    // and its server are made. It uses folder and content, which therefore have to be declared
    // above.
    Installation device{folder + "device/", prepare()};
    CResourceManager* const resources = device.resources;
    const std::string url = device.server.getUrl();
    Batch batch;
};
}

TEST_F(CResourceDownloadCollectionTest, StoresEachKindInItsPlace)
{
    resources->addResourceServer((url + "b/").c_str());
    const std::string archive = makeArchive({{"1/new", "1"}, {"1/deep/a.png", "2"}, {"shared/c", "3"}});
    // The folder zip/1 belongs to the package and is replaced as a whole, so "old" has to go. The
    // folder shared lies beside it and is only added to, so "kept" has to stay.
    writeFile(cache + "zip/1/old", "old");
    writeFile(cache + "zip/shared/kept", "old");

    // With the full path set, the archive unpacks below full/1, so its own folder 1 appears again
    // as full/1/1.
    CRemoteResource* const whole = offer("full/1.zip", archive);
    whole->setLocalAsFullPath(true);
    // Only the named member is taken out, and it lands without its folders: 1/deep/a.png becomes
    // members/a.png.
    CRemoteResource* const members = offer("members/a.zip", archive, ResourceTypeNeighborZip);
    members->addZipMember("a.png");
    for (CRemoteResource* const resource :
         {whole, members, offer("zip/1.zip", archive), offer("kept/1.zip", archive, ResourceTypeKeptZip),
          offer("file/a.png", "picture", ResourceTypeFile)})
        EXPECT_TRUE(batch.collection.addResource(resource, false));
    EXPECT_EQ(batch.run().size(), 5u);
    EXPECT_EQ(batch.collection.getFailedOnRequire(), 0);
    EXPECT_THAT(readFolder(cache), UnorderedElementsAre(Pair(".arrivals/", ""), Pair("zip/1/new", "1"),
                                                        Pair("zip/1/deep/a.png", "2"), Pair("zip/shared/c", "3"),
                                                        Pair("zip/shared/kept", "old"), Pair("full/1/1/new", "1"),
                                                        Pair("full/1/1/deep/a.png", "2"), Pair("full/1/shared/c", "3"),
                                                        Pair("members/a.png", "2"), Pair("kept/1.zip", archive),
                                                        Pair("kept/1/new", "1"), Pair("kept/1/deep/a.png", "2"),
                                                        Pair("kept/shared/c", "3"), Pair("file/a.png", "picture")));
}

TEST_F(CResourceDownloadCollectionTest, TakesScriptsOnlyWithADigestOfTheVersionTable)
{
    resources->addResourceServer((url + "b/").c_str());
    const std::string scripts = makeArchive({{"x/run.lua", "1"}, {"x/a.png", "2"}});
    // These names have no entry in the version table, so there is no digest for them, and the
    // server keeps them under their plain name.
    const auto addUnlisted = [&](const char* name, const std::string& bytes, const char* path, ResourceType type)
    {
        writeFile(content + "b/" + name, bytes);
        batch.collection.addResource(resources->getRemoteResource(name, path, type, false), false);
    };
    addUnlisted("picture.zip", makeArchive({{"y/a.png", "2"}}), "y", ResourceTypeZip);
    addUnlisted("hidden.zip", scripts, "hidden/x", ResourceTypeZip);
    addUnlisted("kept.zip", scripts, "kept/x.zip", ResourceTypeKeptZip);
    addUnlisted("plain.lua", "1", "plain.lua", ResourceTypeFile);
    // This path lies under scripts/ and gets no ending at all below, neither "+" nor "-".
    addUnlisted("unlisted.zip", scripts, "scripts/x", ResourceTypeZip);
    addUnlisted("note.zip", makeArchive({{"z/a.png", "2"}, {".arrivals/1.note", ""}}), "z", ResourceTypeZip);
    addUnlisted("table.zip", makeArchive({{"z/a.png", "2"}, {"rv/resource.json", "{}"}}), "z", ResourceTypeZip);
    batch.collection.addResource(offer("listed/x.zip", scripts), false);
    // The refusals have to hold even while digests aren't compared.
    resources->setCheckIntegrity(false);

    EXPECT_THAT(batch.run(), UnorderedElementsAre("+picture.zip", "-hidden.zip", "-kept.zip", "-plain.lua", "-note.zip",
                                                  "-table.zip", "+listed/x.zip"));
    EXPECT_THAT(readFolder(cache), UnorderedElementsAre(Pair(".arrivals/", ""), Pair("y/a.png", "2"),
                                                        Pair("listed/x/run.lua", "1"), Pair("listed/x/a.png", "2")));
}

TEST_F(CResourceDownloadCollectionTest, FallsBackFromServerToServer)
{
    CRemoteResource* const resource = offer("a.zip", makeArchive({{"a/1", "x"}}));
    batch.collection.addResource(resource, false);
    // Adding the resource again doesn't count it twice, but it changes it to one that may fail,
    // which getFailedOnCanBeIgnore shows below.
    batch.collection.addResource(resource, true);
    EXPECT_EQ(batch.collection.getTotalCount(), 1);
    // The weighted server is asked before the plain ones, which follow in the order they were
    // added. None of the three has the file, since offer writes only to b/.
    resources->addResourceServerEntry({url + "w/", 5});
    resources->addResourceServer((url + "a/").c_str());
    resources->addResourceServer((url + "c/").c_str());
    EXPECT_THAT(batch.run(), ElementsAre("-a.zip"));
    EXPECT_THAT(device.takeUrls(), ElementsAre("/w/a_2.zip", "/a/a_2.zip", "/c/a_2.zip"));
    EXPECT_EQ(batch.collection.getFailedOnCanBeIgnore(), 1);

    resources->addResourceServer((url + "b/").c_str());
    EXPECT_THAT(batch.run(), ElementsAre("+a.zip"));
    EXPECT_STREQ(resource->getLocalVersion(), "_2");
    batch.collection.clear();
    // The local version now equals the offered one, so there is nothing to add.
    batch.collection.addResource(resource, false);
    EXPECT_EQ(batch.collection.getTotalCount(), 0);

    // Without weighted servers the plain ones serve, and every resource ends also when there is none at all.
    resources->clearResourceServer();
    // Empties the list of URLs, so that the check below sees only requests made without a server.
    device.takeUrls();
    for (const char* const name : {"x.zip", "y.zip", "z.zip"})
        batch.collection.addResource(offer(name, makeArchive({{"1", "x"}})), false);
    EXPECT_EQ(batch.run().size(), 3u);
    EXPECT_EQ(batch.collection.getFailedOnRequire(), 3);
    EXPECT_THAT(device.takeUrls(), IsEmpty());
    resources->addResourceServer((url + "b/").c_str());
    EXPECT_THAT(batch.run(), UnorderedElementsAre("+x.zip", "+y.zip", "+z.zip"));
}

TEST_F(CResourceDownloadCollectionTest, KeepsTheOldCopyUntilTheNewOneIsWhole)
{
    resources->addResourceServer((url + "b/").c_str());
    resources->setRetryCount(1);
    const std::string archive = makeArchive({{"a/1", "new"}, {"a/2", std::string(50000, 'x')}});
    const std::string damaged = archive.substr(0, archive.size() / 2);
    CRemoteResource* const resource = offer("a.zip", archive);
    resource->setLocalVersion("_1");
    writeFile(cache + "a/1", "old");
    batch.collection.addResource(resource, false);

    using Ending = GameServer::Ending;
    // With checks on, a damaged archive is noticed on arrival and the single retry makes it two
    // requests. With checks off it passes as arrived and fails only when unpacked, after one
    // request. An empty answer, a cut connection and an error status with a good body count as
    // failed downloads and are retried too.
    const struct
    {
        GameServer::Answer answer;
        size_t requests;
        bool checks;
    } cases[] = {{{200, damaged}, 2, true},
                 {{200, damaged}, 1, false},
                 {{200, ""}, 2, true},
                 {{200, archive, {}, 0, Ending::Cut}, 2, true},
                 {{500, archive}, 2, true}};
    for (const auto& test : cases)
    {
        resources->setCheckIntegrity(test.checks);
        device.server.answer("/b/a_2.zip", test.answer);
        EXPECT_THAT(batch.run(), ElementsAre("-a.zip"));
        EXPECT_EQ(device.takeUrls().size(), test.requests);
        EXPECT_THAT(readFolder(cache), ElementsAre(Pair(".arrivals/", ""), Pair("a/1", "old")));
        EXPECT_STREQ(resource->getLocalVersion(), "_1");
    }
}

TEST_F(CResourceDownloadCollectionTest, NoBatchIsTooLargeForTheWorkers)
{
    WebRecorder* const recorder = WebRecorder::install(device.services);
    resources->addResourceServerEntry({url, 1});
    for (int i = 0; i < 600; ++i)
        batch.collection.addResource(offer(std::to_string(i) + ".png", "picture", ResourceTypeFile), false);
    batch.collection.startDownload();
    // Each request that ends may let another one start, so the number under way is checked at
    // every step and not just once. With one server and no retries each of the 600 resources fails
    // exactly once.
    for (; !recorder->requests.empty(); recorder->end(false))
        ASSERT_LT(recorder->requests.size(), 512u / 2);
    EXPECT_EQ(batch.ends.size(), 600u);
    EXPECT_EQ(batch.completions, 1);
}

TEST_F(CResourceDownloadCollectionTest, NothingFollowsOnceItIsCleared)
{
    WebRecorder* const recorder = WebRecorder::install(device.services);
    resources->addResourceServer((url + "a/").c_str());
    resources->addResourceServer((url + "b/").c_str());
    for (const char* const name : {"1.png", "2.png"})
        batch.collection.addResource(offer(name, "picture", ResourceTypeFile), false);
    batch.collection.startDownload();
    batch.collection.clear();
    // One request succeeds and one fails after the batch was cleared. The failed one would
    // normally go on to the server b/, but no new request may appear.
    recorder->end(true);
    recorder->end(false);
    EXPECT_TRUE(recorder->requests.empty());
    EXPECT_THAT(batch.ends, IsEmpty());
    EXPECT_EQ(batch.completions, 0);
}

TEST_F(CResourceDownloadCollectionTest, RemembersTheVersionThatArrived)
{
    resources->addResourceServer((url + "b/").c_str());
    CRemoteResource* const resource = offer("a.png", "picture", ResourceTypeFile);
    batch.collection.addResource(resource, false);
    batch.collection.startDownload();
    // The table moves on to _3 while _2 is on its way. If _3 were recorded as the local version,
    // the newer file would count as present and not be fetched.
    resources->fillTable("a.png", "_3#1#x", nullptr);
    EXPECT_TRUE(runUntil([this] { return batch.completions > 0; }));
    EXPECT_STREQ(resource->getLocalVersion(), "_2");
}

TEST_F(CResourceDownloadCollectionTest, ADelegateMayDestroyItsBatch)
{
    struct Owner : IResourceDownloadCollectionDelegate
    {
        void onOneResourceDownloadCompleted(bool, CRemoteResource*, CResourceWebRequest*) override { end(1); }
        void onAllResourceDownloadCompleted(CResourceDownloadCollection*) override { end(2); }
        void end(int call)
        {
            // With last at 1 the collection is destroyed inside the callback for its resource,
            // with 2 inside the one for the whole batch. After either, the collection must not
            // touch its own members again.
            if (call == last)
                collection.reset();
        }
        int last = 1;
        std::unique_ptr<CResourceDownloadCollection> collection;
    } owner;
    resources->addResourceServer((url + "b/").c_str());
    // The loop counts in owner.last itself, since that is what end compares.
    for (owner.last = 1; owner.last <= 2; ++owner.last)
    {
        owner.collection = std::make_unique<CResourceDownloadCollection>(&owner);
        const std::string name = std::to_string(owner.last) + ".png";
        owner.collection->addResource(offer(name, "picture", ResourceTypeFile), false);
        owner.collection->startDownload();
        EXPECT_TRUE(runUntil([&] { return !owner.collection; }));
    }
}

TEST_F(CResourceDownloadCollectionTest, EndsAPictureThatHasNoEnd)
{
    CResourceWebRequest request;
    const std::string block(1 << 20, 'x');
    // At most 100 blocks of 1 MiB may be accepted. The assertion keeps the loop finite should
    // receive go on taking data.
    for (int i = 0; request.receive(block.data(), block.size()); ++i)
        ASSERT_LT(i, 100);
}

TEST_F(CResourceDownloadCollectionTest, SendsOneRequestForAllWhoWait)
{
    struct Waiting : IResourceDownloaderCallback
    {
        void onResourceDownloaded(bool success, CResourceWebRequest* request) override
        {
            ends.push_back((success ? "+" : "-") + request->getExtraInfo());
        }
        std::vector<std::string> ends;
    } waiting;
    // The delay keeps the picture on its way while the other requests join. The type has a
    // parameter behind it, and the files must still get the extension .jpg.
    device.server.answer("/picture", {200, "picture", {{"Content-Type", "image/jpeg; charset=binary"}}, 50});
    const auto fetch = [&](const char* info, const char* place)
    {
        auto* const request = new CResourceWebRequest;
        request->setServiceURL((url + "picture").c_str());
        request->setSavePath(cache + place);
        request->setExtraInfo(info);
        request->setCallback(&waiting);
        return request;
    };
    CResourceDownloaderPro downloader;
    downloader.startDownload(fetch("first", "a"));
    downloader.startDownload(fetch("second", "a"));
    downloader.startDownload(fetch("elsewhere", "b"));
    EXPECT_TRUE(downloader.isInDownloading(url + "picture"));
    EXPECT_TRUE(runUntil([&] { return waiting.ends.size() == 3; }));
    EXPECT_THAT(waiting.ends, UnorderedElementsAre("+first", "+second", "+elsewhere"));
    // The two requests for place "a" share one transfer, while "b" needs its own: two URLs for
    // three callbacks.
    EXPECT_EQ(device.takeUrls().size(), 2u);
    EXPECT_THAT(readFolder(cache),
                ElementsAre(Pair(".arrivals/", ""), Pair("a.jpg", "picture"), Pair("b.jpg", "picture")));
    EXPECT_FALSE(downloader.isInDownloading(url + "picture"));

    // Whoever goes takes all that wait along.
    auto gone = std::make_unique<CResourceDownloaderPro>();
    gone->startDownload(fetch("first", "a"));
    gone->startDownload(fetch("second", "a"));
}

TEST_F(CResourceDownloadCollectionTest, GoesOnWhereALargeDownloadWasCutOff)
{
    resources->addResourceServer((url + "b/").c_str());
    resources->setRetryCount(1);
    // Digits that keep counting make a missing, repeated or misplaced piece visible, which equal
    // letters wouldn't.
    std::string bytes;
    for (int i = 0; bytes.size() < 300000; ++i)
        bytes += std::to_string(i);
    batch.collection.addResource(offer("large.bin", bytes, ResourceTypeFile), false);

    // Each time half of the rest comes, so there is always reason to go on.
    using Ending = GameServer::Ending;
    // Four answers are cut, which leaves 1/2, 1/4, 1/8 and 1/16 of the file to come, and the fifth
    // request brings the rest. One retry is allowed, so an attempt that brought new bytes must not
    // use it up.
    device.server.answer("/b/large_2.bin", {{}, {}, {}, 0, Ending::Cut, 4});
    EXPECT_THAT(batch.run(), ElementsAre("+large.bin"));
    EXPECT_EQ(readFile(cache + "large.bin"), bytes);
    const std::vector<GameServer::Request> requests = device.server.takeRequests();
    ASSERT_EQ(requests.size(), 5u);
    EXPECT_EQ(requests[1].headers.at("range"), "bytes=" + std::to_string(bytes.size() / 2) + "-");

    // It takes longer than any other request may.
    QMHttpClient* const client = QMHttpClient::instance();
    const int patience = client->getReadTimeout();
    client->setReadTimeout(1);
    device.server.answer("/b/large_2.bin", {{}, {}, {}, 1500});
    EXPECT_THAT(batch.run(), ElementsAre("+large.bin"));
    EXPECT_EQ(device.takeUrls().size(), 1u);
    // The client is shared by the whole program, so later tests would otherwise run with the short
    // timeout.
    client->setReadTimeout(patience);
}

TEST_F(CResourceDownloadCollectionTest, BeginsAnewAfterAFullDisk)
{
    std::string picture;
    while (picture.size() < 100'000)
        picture += std::to_string(picture.size());
    CResourceWebRequest request;
    request.setSavePath(cache + "a.png");
    {
        // There is room for 50,000 bytes and 60,000 arrive, so the write fails partway. The disk
        // has room again when the block ends.
        const FullDisk disk(50'000);
        EXPECT_FALSE(request.receive(picture.data(), 60'000));
    }
    // The client asks for what hasn't come yet.
    const size_t size = request.getResponseSize();
    // Continuing from the reported size gives a whole picture only if that size matches what the
    // request really kept.
    EXPECT_TRUE(request.receive(picture.data() + size, picture.size() - size));
    request.postSuccess();
    EXPECT_TRUE(request.getIsSuccessedOnWriteToDisk());
    // Compared inside EXPECT_TRUE so that a failure doesn't print both pictures of 100,000
    // characters.
    EXPECT_TRUE(readFile(cache + "a.png") == picture);
}

// In each round another process dies at another moment.
TEST_F(CResourceDownloadCollectionTest, NothingIsHalfThereAfterADeath)
{
    ArchiveEntries entries;
    for (int i = 0; i < 100; ++i)
        entries.emplace_back("a/" + std::to_string(i), std::string(5000, 'x'));
    resources->addResourceServer((url + "b/").c_str());
    CRemoteResource* const resource = offer("a.zip", makeArchive(entries));
    // A fork copies only the calling thread. The pool is therefore stopped first, and the child
    // starts workers of its own.
    QMThreadPool::Stop();
    for (int i = 0; i < 10; ++i)
    {
        std::filesystem::remove_all(cache);
        const pid_t process = fork();
        if (process == 0)
        {
            alarm(300); // in case nobody kills it
            QMThreadPool::Start();
            for (;;)
            {
                // Going back to _1 makes the resource outdated again, so that addResource takes it
                // in each turn of the loop.
                resource->setLocalVersion("_1");
                batch.collection.clear();
                batch.collection.addResource(resource, false);
                batch.run();
            }
        }
        std::error_code none;
        // If the folder doesn't exist yet, is_empty returns false and sets the error, so without
        // the second check a missing folder would pass for a filled one.
        EXPECT_TRUE(runUntil([&] { return !std::filesystem::is_empty(cache + ".arrivals", none) && !none; }));
        // The rounds wait 0, 5, 10 and up to 45 milliseconds, to hit different steps of unpacking
        // and storing.
        std::this_thread::sleep_for(std::chrono::milliseconds(5 * i));
        kill(process, SIGKILL);
        waitpid(process, nullptr, 0);
        // The folder may be missing, but if it is there it has to hold all 100 files.
        if (std::filesystem::exists(cache + "a"))
            EXPECT_EQ(readFolder(cache + "a").size(), entries.size());
    }

    // The next run tidies up.
    QMThreadPool::Start();
    resource->setLocalVersion("_1");
    batch.collection.addResource(resource, false);
    EXPECT_THAT(batch.run(), ElementsAre("+a.zip"));
    EXPECT_TRUE(std::filesystem::is_empty(cache + ".arrivals"));
}
