/*
 * Checks CZipUnziper::extractZipFile on archives written for each test: what is unpacked, which
 * members are picked, which names are refused and how damage shows. The extract helper writes the
 * archive anew and unpacks it into out; readFolder then gives the result as pairs of path and
 * content, with empty folders ending in a slash.
 */
#include "Library/Files/CZipUnziper.h"

#include "Engine/Files/Files.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::ElementsAre;
using testing::Pair;

namespace
{
class CZipUnziperTest : public testing::Test
{
protected:
    CZipUnziperTest()
    {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder + "out");
    }

    bool extract(const ArchiveEntries& entries, const std::vector<std::string>& members = {})
    {
        writeArchive(archive, entries);
        return CZipUnziper::extractZipFile(archive.c_str(), (folder + "out").c_str(), members, false);
    }

    const Services services;
    const std::string folder = engine::Files::getWritablePath() + "zip/";
    const std::string archive = folder + "a.zip";
};
}

TEST_F(CZipUnziperTest, UnpacksFoldersAndFiles)
{
    const std::string large(100000, 'x');
    EXPECT_TRUE(extract({{"empty/", ""}, {"a/b/large", large}, {"none", ""}, {"a/../c", "1"}}));
    EXPECT_THAT(readFolder(folder + "out"),
                ElementsAre(Pair("a/b/large", large), Pair("c", "1"), Pair("empty/", ""), Pair("none", "")));

    // The last argument has the archive deleted after unpacking, so the same call fails the second
    // time.
    EXPECT_TRUE(CZipUnziper::extractZipFile(archive, (folder + "out").c_str(), true));
    EXPECT_FALSE(std::filesystem::exists(archive));
    EXPECT_FALSE(CZipUnziper::extractZipFile(archive, (folder + "out").c_str(), true));
}

TEST_F(CZipUnziperTest, TakesOnlyWantedMembers)
{
    // Members are picked by file name and lose their folders: x/y/a.png lands as a.png.
    EXPECT_TRUE(extract({{"x/", ""}, {"x/y/a.png", "a"}, {"x/b.png", "b"}, {"png", "c"}}, {"a.png"}));
    EXPECT_THAT(readFolder(folder + "out"), ElementsAre(Pair("a.png", "a")));
    EXPECT_FALSE(extract({{"../a", "a"}}, {"../a"}));
}

TEST_F(CZipUnziperTest, NeverLeavesItsFolder)
{
    // The path of ../out.txt begins with the same letters as the folder out, so comparing
    // beginnings without the slash would let it pass.
    for (const std::string name : {"../a", "b/../../a", "../out.txt", "../new/", ".."})
        EXPECT_FALSE(extract({{name, "x"}})) << name;
    EXPECT_FALSE(extract({{std::string(1024, 'n'), "x"}}));
    // A slash at the start doesn't mean the root of the disk: /a lands in out.
    EXPECT_TRUE(extract({{"/a", "x"}}));
    EXPECT_THAT(readFolder(folder), ElementsAre(Pair("a.zip", testing::_), Pair("out/a", "x")));
}

TEST_F(CZipUnziperTest, NoticesDamage)
{
    const std::string content = "0123456789 these bytes can't be packed";
    ASSERT_TRUE(extract({{"a", content}}));
    const std::string whole = readFile(archive);
    for (size_t place = 40; place < whole.size(); place += 10)
    {
        std::string damaged = whole;
        damaged[place] = static_cast<char>(damaged[place] ^ 0x55);
        writeFile(archive, damaged);
        // Without this, a file from the round before could make a failed write look right.
        std::filesystem::remove(folder + "out/a");
        // Some bytes don't matter for unpacking, so success is allowed, but then the content has
        // to be right.
        if (CZipUnziper::extractZipFile(archive, (folder + "out").c_str(), false))
            EXPECT_EQ(readFile(folder + "out/a"), content) << place;
    }
    // A zip archive keeps its directory at the end, which this half lacks.
    writeFile(archive, whole.substr(0, whole.size() / 2));
    EXPECT_FALSE(CZipUnziper::extractZipFile(archive, (folder + "out").c_str(), false));
}
