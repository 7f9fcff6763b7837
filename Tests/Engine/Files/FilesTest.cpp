/*
 * Checks how names are resolved to files and how files are replaced, in a real folder tree below
 * the writable path. The files that put() makes contain their own relative path, so the text that
 * read() returns tells which of several copies was found. Files keeps its state for the whole
 * program, which is why the fixture sets roots of its own and puts the old ones back.
 */
#include "Engine/Files/Files.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

using namespace engine;

namespace
{
/// Roots of its own, so that the search paths set here harm nobody else.
class FilesTest : public testing::Test
{
protected:
    FilesTest() { Files::setRoots(resources, writable); }
    ~FilesTest() override
    {
        Files::setRoots(oldResources, writable);
        Files::setResolutionOrder({});
        std::filesystem::remove_all(resources);
    }

    void put(const std::string& path)
    {
        std::filesystem::create_directories((resources / path).parent_path());
        std::ofstream(resources / path) << path;
    }
    static std::string read(const std::string& name)
    {
        std::string bytes;
        // The dash marks a failed read, which an empty text could not tell from an empty file.
        return Files::read(name, bytes) ? bytes : "-";
    }

    // These are read before the constructor's body sets other roots, and writable must stay
    // declared ahead of resources, which is built from it.
    const std::string oldResources = Files::getResourcePath();
    const std::string writable = Files::getWritablePath();
    /// Search paths stay, so each test has a folder that none of them knows.
    const std::filesystem::path resources = writable + "resources" + std::to_string(++count);
    static inline int count = 0;
};
}

TEST_F(FilesTest, LooksBelowResolutionFoldersThenInSearchPathsInOrder)
{
    for (const char* path : {"a.png", "first/a.png", "second/a.png", "second/b.png", "second/android/b.png", "c.png"})
        put(path);
    Files::addSearchPath("second");
    Files::addSearchPath((resources / "first").string() + "/");
    // Search paths go in the order they were added and before the root, which has an a.png too.
    EXPECT_EQ(read("a.png"), "second/a.png");
    Files::addSearchPath("second//");
    // With true the folder goes to the front although it was added before, so its copy now wins.
    Files::addSearchPath((resources / "first").string(), true);
    EXPECT_EQ(read("a.png"), "first/a.png");
    EXPECT_EQ(read("b.png"), "second/b.png");
    // No folder is called android_ld, so the search goes on to android, and without that to the
    // plain folder.
    Files::setResolutionOrder({"android_ld", "android"});
    EXPECT_EQ(read("b.png"), "second/android/b.png");
    EXPECT_EQ(read("c.png"), "c.png");

    // A name that is not found comes back as it is, and the failure must not be remembered, since
    // the file appears in the next line.
    EXPECT_EQ(Files::fullPath("late.png"), "late.png");
    put("first/late.png");
    EXPECT_EQ(Files::fullPath("late.png"), resources / "first/late.png");
    EXPECT_EQ(Files::fullPath("//nowhere//x"), "/nowhere/x");
}

TEST_F(FilesTest, WhatIsDownloadedLaterGoesBeforeWhatCameWithTheGame)
{
    const std::filesystem::path downloads = resources / "downloads";
    const std::filesystem::path packaged = resources / "packaged";
    put("packaged/a.png");
    std::filesystem::create_directories(downloads);
    Files::setRoots(packaged, downloads);
    Files::addSearchPath(downloads, true);
    // The second round starts just after a deletion, so a path found earlier must not outlive its
    // file.
    for (int i = 0; i < 2; ++i)
    {
        EXPECT_EQ(Files::fullPath("a.png"), packaged / "a.png");
        put("downloads/a.png");
        EXPECT_EQ(Files::fullPath("a.png"), downloads / "a.png");
        std::filesystem::remove(downloads / "a.png");
    }
}

TEST_F(FilesTest, TellsFilesFromFoldersAndReplacesWholeFiles)
{
    put("folder/file");
    EXPECT_TRUE(Files::exists("folder/file") && Files::isFolder("folder") && Files::isFolder("folder/"));
    EXPECT_FALSE(Files::exists("folder") || Files::isFolder("folder/file") || Files::exists(""));
    EXPECT_EQ(read("folder"), "-");

    put("folder/file.unfinished"); // as a killed game leaves it
    // The length is given because the text holds a zero byte, at which it would otherwise end.
    const std::string bytes("new\0\n", 5);
    EXPECT_TRUE(Files::replace(Files::fullPath("folder/file"), bytes));
    EXPECT_EQ(read("folder/file"), bytes);
    EXPECT_FALSE(Files::replace("/nowhere/file", bytes));
    const std::filesystem::directory_iterator left(resources / "folder");
    // Just the file itself is left, so replacing it must also clear away the unfinished one.
    EXPECT_EQ(std::distance(begin(left), end(left)), 1);
}
