/*
 * Exercises CFileManager on real files below the writable path, and beside it the cache root
 * setter and the compression helper. The fixture gives each of its tests an empty folder and hooks
 * a line collector to the default logger, so a test can compare the state on disk with what was
 * logged. Relative paths such as config/a name packaged files, which go to Java; a JavaMachine
 * notes those calls and answers them.
 */
#include "Library/Files/CFileManager.h"

#include "Engine/Files/Files.h"
#include "Library/Debugging/LogWriter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/CCacheable.h"
#include "Library/Files/CCompressUtil.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <sys/stat.h>
#include <thread>

using namespace Zentik;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace
{
// Lets tests tell a silent success from a logged failure. The logger holds a plain pointer to it,
// so it has to be removed there before it is destroyed.
class KeptLines : public LogWriter
{
public:
    std::vector<std::string> lines;

protected:
    void internalWriteLog(const char* text) override { lines.emplace_back(text); }
};

class FileManagerTest : public testing::Test
{
protected:
    FileManagerTest()
    {
        // Files from an earlier test or run would show up in the listings, so the folder is
        // deleted before it is made.
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
        services.getDefaultLogger()->addConsumer(&log);
    }
    // Members are destroyed in reverse order, log before services. Without this removal the logger
    // would still point to a dead consumer while the services shut down.
    ~FileManagerTest() override { services.getDefaultLogger()->removeConsumer(&log); }

    std::string path(const std::string& name) const { return folder + "/" + name; }

    void write(const std::string& name, const std::string& text)
    {
        // writeToFile makes no folders itself, so those above the file have to exist first.
        std::filesystem::create_directories(std::filesystem::path(path(name)).parent_path());
        // ASSERT_TRUE leaves just this helper: a failed write marks the test as failed, but the
        // test runs on.
        ASSERT_TRUE(files.writeToFile(path(name).c_str(), text.data(), text.size()));
    }

    // Relies on the zero that readFromFile adds to the bytes, so content with a zero inside would
    // come back cut short. The text (none) tells an unreadable file from an empty one.
    std::string read(const std::string& name)
    {
        std::vector<char> bytes;
        return files.readFromFile(path(name).c_str(), bytes) ? std::string(bytes.data()) : "(none)";
    }

    std::vector<std::string> list(const std::string& name)
    {
        std::vector<std::string> names;
        files.contentsOfDirectoryAtPath(path(name).c_str(), names);
        return names;
    }

    const std::string folder = engine::Files::getWritablePath() + "files";
    Services services;
    KeptLines log;
    CFileManager files;
};
}

TEST_F(FileManagerTest, ReadsAndWritesWholeFiles)
{
    // The length is given because the literal would otherwise end at its inner zero. Three bytes
    // are written and four come back: x, 0, y and the added terminator.
    write("a", std::string("x\0y", 3));
    std::vector<char> bytes;
    ASSERT_TRUE(files.readFromFile(path("a").c_str(), bytes));
    EXPECT_EQ(bytes, (std::vector<char>{'x', 0, 'y', 0}));
    // Writing nothing empties the file that was there. Reading it still succeeds and gives the
    // terminator alone, so just the return value tells empty from unreadable.
    write("a", "");
    ASSERT_TRUE(files.readFromFile(path("a").c_str(), bytes));
    EXPECT_EQ(bytes, std::vector<char>{0});

    EXPECT_FALSE(files.readFromFile(folder.c_str(), bytes));
    EXPECT_FALSE(files.readFromFile(path("none").c_str(), bytes));
    EXPECT_FALSE(files.writeToFile("", "x", 1));
    EXPECT_FALSE(files.writeToFile(path("none/a").c_str(), "x", 1));
}

TEST_F(FileManagerTest, MakesFoldersWithThoseAboveThem)
{
    EXPECT_TRUE(files.createDirectoryAtPath(path("a/b/c").c_str()));
    bool isFolder = false;
    EXPECT_TRUE(files.existsAtPath(path("a/b/c").c_str(), isFolder));
    EXPECT_TRUE(isFolder);
    EXPECT_THAT(log.lines, IsEmpty());

    write("a/file", "x");
    // A file stands where a folder is needed, so the call fails and logs exactly one line.
    EXPECT_FALSE(files.createDirectoryAtPath(path("a/file/c").c_str()));
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("create stat fail with  error =")));
    isFolder = false;
    EXPECT_TRUE(files.existsAtPath(path("a/file").c_str(), isFolder));
    EXPECT_FALSE(isFolder);

    // Several workers may need the same new folder.
    std::vector<std::thread> workers;
    std::atomic<int> failures{0};
    // Eight threads race for the same six levels. One that finds a level just made by another has
    // to take that as success; a true result adds 0 to the counter, a false one adds 1.
    for (int i = 0; i < 8; ++i)
        workers.emplace_back([&] { failures += !files.createDirectoryAtPath(path("1/2/3/4/5/6").c_str()); });
    for (std::thread& worker : workers)
        worker.join();
    EXPECT_EQ(failures, 0);
}

TEST_F(FileManagerTest, RemovesFoldersButNotWhatLinksPointTo)
{
    write("kept/a", "x");
    write("gone/b/c", "x");
    write("gone/.hidden", "x");
    // The link lies inside the folder that goes and points outside it. Following it while deleting
    // would empty kept as well.
    std::filesystem::create_symlink(path("kept"), path("gone/link"));
    EXPECT_TRUE(files.removeItemAtPath(path("gone").c_str()));
    EXPECT_THAT(list(""), ElementsAre("kept"));
    EXPECT_EQ(read("kept/a"), "x");
    EXPECT_THAT(log.lines, IsEmpty());

    // The second removal finds nothing, which counts as a failure and is logged.
    EXPECT_FALSE(files.removeItemAtPath(path("gone").c_str()));
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("Item to remove is not existed at " + path("gone"))));
}

TEST_F(FileManagerTest, CopiesOnlyOverWhatItCanReplace)
{
    write("a", "new");
    write("b", "old");
    EXPECT_TRUE(files.copyItemAtPath(path("a").c_str(), path("b").c_str()));
    // Source and target are one file here. Opening the target for writing before reading the
    // source would leave it empty.
    EXPECT_TRUE(files.copyItemAtPath(path("a").c_str(), path("a").c_str()));
    EXPECT_EQ(read("a") + read("b"), "newnew");
    // The missing source has to be noticed before the target is touched, or b would lose its
    // content.
    EXPECT_FALSE(files.copyItemAtPath(path("none").c_str(), path("b").c_str()));
    EXPECT_EQ(read("b"), "new");
    EXPECT_THAT(log.lines, ElementsAre(HasSubstr("src not exist")));

    write("tree/c/d", "leaf");
    write("other/e", "old");
    // The target folder is replaced, not merged: other/e is gone afterwards and c is the sole
    // entry. The slashes at the end make no difference.
    EXPECT_TRUE(files.copyItemAtPath(path("tree/").c_str(), path("other/").c_str()));
    EXPECT_TRUE(files.copyItemAtPath(path("tree").c_str(), path("tree").c_str()));
    // A copy inside its own source would have to contain itself. The second spelling checks that a
    // slash at the end doesn't hide this.
    for (const char* const tree : {"tree", "tree/"})
        EXPECT_FALSE(files.copyItemAtPath(path(tree).c_str(), path("tree/c/tree").c_str()));
    EXPECT_EQ(read("other/c/d") + read("tree/c/d"), "leafleaf");
    EXPECT_THAT(list("other"), ElementsAre("c"));

    // A pipe can't be copied, so the whole folder isn't.
    write("tree/c/new", "leaf");
    ASSERT_EQ(mkfifo(path("tree/pipe").c_str(), 0600), 0);
    EXPECT_FALSE(files.copyItemAtPath(path("tree").c_str(), path("other").c_str()));
    // The new leaf in tree/c didn't arrive either, so a failed copy leaves the old target as it
    // was. The next check shows that no half-made folder stays beside it.
    EXPECT_THAT(list("other/c"), ElementsAre("d"));
    EXPECT_THAT(list(""), UnorderedElementsAre("a", "b", "other", "tree"));
}

TEST_F(FileManagerTest, CopiesContentsAndSpares)
{
    for (const char* const name : {"from/a", "from/b", "from/.DS_Store", "from/sub/c"})
        write(name, "new");
    write("to/a", "old");
    // An empty target names no place to copy to; the call has to return without disturbing the
    // files used below.
    files.copyContents(folder.c_str(), "", true);
    files.copyContents(path("from").c_str(), path("to").c_str(), false);
    // With false, files that exist are spared: to/a stays old, while b and sub/c arrive. The
    // .DS_Store is left out, which gives old, new, new and (none).
    EXPECT_EQ(read("to/a") + read("to/b") + read("to/sub/c") + read("to/.DS_Store"), "oldnewnew(none)");
    files.copyContents(path("from").c_str(), path("to").c_str(), true);
    EXPECT_EQ(read("to/a"), "new");
}

TEST_F(FileManagerTest, LeavesPackagedFilesToJava)
{
    // Without Java there are none.
    std::vector<std::string> names;
    files.contentsOfDirectoryAtPath("config", names);
    EXPECT_THAT(names, IsEmpty());
    // The free space comes from Java too, so without it the result is 0.
    EXPECT_EQ(files.getFreeDiskSpace(), 0);
    EXPECT_FALSE(files.copyItemAtPath("config/a", path("a").c_str()));

    const JavaMachine java;
    java.answer("NQMUtils.unzip", true);
    java.answer("NQMUtils.copyFile", true);
    // Under JNI a thread has to be attached to the Java machine before it may call methods, so
    // these calls come from a thread other than the one that set Java up.
    std::thread worker(
        [&]
        {
            EXPECT_TRUE(files.unzip("pack.zip", "out", true));
            EXPECT_TRUE(files.copyItemAtPath("config/a", path("a").c_str()));
            EXPECT_GT(files.getFreeDiskSpace(), 0);
        });
    worker.join();
    // The target folder out reaches Java with a slash added. The free space was given no answer
    // above, yet the worker expects more than 0.
    EXPECT_THAT(java.takeNotes(),
                ElementsAre("NQMUtils.unzip(pack.zip, out/)", "NQMUtils.copyFile(config/a, " + path("a") + ")",
                            "NQMUtils.getAvailableSpaceInBytes()"));
}

TEST_F(FileManagerTest, CacheFoldersAreMadeWhenTheyAreSet)
{
    CCacheable cache;
    // An empty path is refused, and so is one that leads through a file. A refused path leaves the
    // earlier root in force.
    EXPECT_FALSE(cache.setCacheRootPath(""));
    EXPECT_TRUE(cache.setCacheRootPath(path("cache/a").c_str()));
    write("file", "x");
    EXPECT_FALSE(cache.setCacheRootPath(path("file/a").c_str()));
    EXPECT_EQ(cache.getCacheRootPath(), path("cache/a"));
    EXPECT_TRUE(files.fileExistsAtPath(path("cache/a").c_str()));
}

TEST(CompressUtil, RefusesDamagedBytesAndSmallRooms)
{
    const std::string plain(1000, 'x');
    std::string packed(CCompressUtil::CalczBound(1000), 0);
    // size goes in as the room and comes out as the number of bytes used, so it is set again after
    // the failed call.
    unsigned long size = 3;
    EXPECT_FALSE(CCompressUtil::Compress(packed.data(), size, plain.data(), plain.size()));
    size = packed.size();
    ASSERT_TRUE(CCompressUtil::Compress(packed.data(), size, plain.data(), plain.size()));
    packed.resize(size);

    // room is a copy that UnCompress overwrites with the unpacked size, which then cuts out to its
    // real length. A failure gives an empty string.
    const auto unpack = [](const std::string& bytes, unsigned long room)
    {
        std::string out(room, 0);
        return CCompressUtil::UnCompress(out.data(), room, bytes.data(), bytes.size()) ? out.substr(0, room) : "";
    };
    EXPECT_EQ(unpack(packed, 2000), plain);
    // One byte less than the 1000 needed has to be a failure, not a shortened text.
    EXPECT_EQ(unpack(packed, 999), "");
    EXPECT_EQ(unpack(packed.substr(0, size - 1), 2000), "");
    // Flips four bits in the middle, so the damage lies within the data and the length stays
    // right.
    packed[size / 2] ^= 0x55;
    EXPECT_EQ(unpack(packed, 2000), "");
}
