/*
 * Checks the table that knows, for each resource, the version on the device and the one the server
 * offers. The tests fill it from server JSON, from a packaged list or directly, and describe puts
 * an entry into one line for comparison. Saving is checked by loading the file into a second
 * table, so nothing can come from memory.
 */
#include "Framework/Resourcing/CRemoteResourceTable.h"

#include "Engine/Files/Files.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Services.h"

using namespace Zentik;

namespace
{
std::string text(const char* value)
{
    return value ? value : "(null)";
}

class CRemoteResourceTableTest : public testing::Test
{
protected:
    CRemoteResourceTableTest()
    {
        std::filesystem::remove_all(root);
        services.getConfigurationManager()->setCacheRootPath((root + "Config").c_str());
        engine::Files::addSearchPath(root + "packaged", true);
    }

    /// "local remote size digest".
    std::string describe(const char* name) const
    {
        const CRemoteResource* const resource = table.getRemoteResource(name);
        return resource ? text(resource->getLocalVersion()) + " " + text(resource->getRemoteVersion()) + " " +
                              std::to_string(resource->getFileSize()) + " " + resource->getMD5()
                        : "(none)";
    }

    // The assertion ends only this helper: the test goes on with an unchanged table if the JSON
    // can't be parsed.
    void readRemote(const std::string& json)
    {
        CJSONReader reader;
        ASSERT_TRUE(reader.parse(json.data(), json.size()));
        table.readRemoteVersionInfo(reader.getRootDataObject());
    }

    Services services;
    const std::string root = engine::Files::getWritablePath() + "table/";
    CRemoteResourceTable table;
};
}

TEST(CRemoteResource, CutsTheTagOutOfAVersionedName)
{
    // The tag runs from the last underscore to the extension, so "map_12_ab.zip" gives "_ab" and
    // not "_12_ab". Without an extension only a name that is nothing but a tag counts: "_7f" does,
    // "a_7f" and "_a_7f" don't. An underscore behind the dot isn't looked at.
    const struct
    {
        const char* name;
        const char* tag;
    } cases[] = {{"assets/a_b/c_7f.png", "_7f"},
                 {"map_12_ab.zip", "_ab"},
                 {"_7f", "_7f"},
                 {"7f", nullptr},
                 {"a_7f", nullptr},
                 {"_a_7f", nullptr},
                 {"a.b_c", nullptr},
                 {"abc.png", nullptr},
                 {"", nullptr},
                 {nullptr, nullptr}};
    for (const auto& test : cases)
        EXPECT_EQ(CRemoteResource::retrieveVersion(test.name).value_or("(null)"), text(test.tag)) << text(test.name);
}

TEST(CRemoteResource, KnowsWhereAServerKeepsIt)
{
    // The remote version goes in front of the extension, or the local one if there is none. A path
    // without extension stays without a version, a complete URL ignores the server, and an empty
    // server leaves the string as it was.
    const struct
    {
        const char* path;
        const char* remote;
        const char* local;
        ResourceType type;
        const char* server;
        const char* url;
    } cases[] = {{"a/b.zip", "_9", "_8", ResourceTypeZip, "s/", "s/a/b_9.zip"},
                 {"a/b.zip", nullptr, "_8", ResourceTypeZip, "s/", "s/a/b_8.zip"},
                 {"a/b.zip", nullptr, nullptr, ResourceTypeZip, "s/", "s/a/b.zip"},
                 {"a/b", "_9", nullptr, ResourceTypeZip, "s/", "s/a/b"},
                 {"http://x/y.png", "_9", nullptr, ResourceTypeUrl, "s/", "http://x/y.png"},
                 {"a/b.zip", "_9", nullptr, ResourceTypeZip, "", "untouched"}};
    for (const auto& test : cases)
    {
        const CRemoteResource resource(test.path, nullptr, test.remote, test.local, test.type, false);
        std::string url = "untouched";
        resource.getFullRemoteURL(url, test.server);
        EXPECT_EQ(url, test.url);
    }
}

TEST_F(CRemoteResourceTableTest, ReadsWhatTheServerOffers)
{
    writeFile(root + "packaged/config/branch", "spring");
    table.loadLocalVersionInfo();
    const std::string digest(32, 'a');
    // The section named by the branch file overrides the general entry, so a.zip gets _3 and not
    // _1, while "other" doesn't touch b.zip. An entry with an empty size isn't split: the whole
    // "_2##512" stays the version. A size beyond 32 bits ends at 4294967295.
    readRemote(R"({"_meta":"_1","a.zip":"_1#5#)" + digest + R"(","b.zip":"_2##512","c.zip":7,"d.zip":"_4#99999999999#x",
                   "spring":{"a.zip":"_3#6#)" +
               digest + R"("},"other":{"b.zip":"_5"}})");
    EXPECT_EQ(describe("a.zip"), "(null) _3 6 " + digest);
    EXPECT_EQ(describe("b.zip"), "(null) _2##512 0 ");
    EXPECT_EQ(describe("d.zip"), "(null) _4 4294967295 x");
    EXPECT_EQ(describe("_meta"), "(none)");

    // What is on the device must be known before.
    table.fillTable("a.zip", nullptr, "a_1.zip");
    // The local version is cut out of the file name a_1.zip. The offered version survives a null,
    // but size and digest are reset.
    EXPECT_EQ(describe("a.zip"), "_1 _3 0 ");
}

TEST_F(CRemoteResourceTableTest, RemembersWhatIsOnTheDevice)
{
    std::string path;
    table.saveLocalVersionInfo();
    EXPECT_FALSE(std::filesystem::exists(table.getLocalVersionInfoPath(path)));

    // A new installation begins with what is packaged.
    const std::string list = "<plist><dict><key>x/a.zip</key><string>x/a_1.zip</string></dict></plist>";
    writeFile(root + "packaged/resourceVersion.plist", list);
    table.loadLocalVersionInfo();
    EXPECT_EQ(describe("x/a.zip"), "_1 (null) 0 ");

    // The name has characters that XML reserves, so it comes back only if it is escaped on the way
    // out. The next entry has no local version and therefore isn't saved.
    table.fillTable("b&<.png", nullptr, "_2");
    table.fillTable("c.png", "_3", nullptr);
    table.saveLocalVersionInfo();
    CRemoteResourceTable next;
    next.loadLocalVersionInfo();
    EXPECT_EQ(text(next.getRemoteResource("x/a.zip")->getLocalVersion()), "_1");
    EXPECT_EQ(text(next.getRemoteResource("b&<.png")->getLocalVersion()), "_2");
    EXPECT_EQ(next.getRemoteResource("c.png"), nullptr);

    table.clearLocalVersion();
    table.saveLocalVersionInfo();
    CRemoteResourceTable last;
    last.loadLocalVersionInfo();
    // The packaged list still names x/a.zip, so a saved list has to win over it even when it is
    // empty.
    EXPECT_EQ(last.getRemoteResource("x/a.zip"), nullptr);
}

TEST_F(CRemoteResourceTableTest, MakesEntriesWhenTheyAreAskedFor)
{
    CRemoteResource* const fresh = table.getRemoteResource("a.png", "icons/a.png", ResourceTypeFile, true);
    EXPECT_FALSE(fresh->getCheckMd5());
    // An existing entry comes back as it is: the other path and type are ignored.
    EXPECT_EQ(table.getRemoteResource("a.png", "other", ResourceTypeZip, false), fresh);
    EXPECT_STREQ(fresh->getLocalPath(), "icons/a.png");
    EXPECT_EQ(fresh->getResourceType(), ResourceTypeFile);

    // An entry from the version table has no path until somebody asks with one.
    table.fillTable("b.png", "_1#2#x", nullptr);
    CRemoteResource* const known = table.getRemoteResource("b.png", "icons/b.png", ResourceTypeFile, true);
    EXPECT_STREQ(known->getLocalPath(), "icons/b.png");
    EXPECT_FALSE(known->getCanBeIgnore());
    EXPECT_EQ(table.getRemoteResource("c.png", nullptr, ResourceTypeFile, true), nullptr);
    EXPECT_EQ(table.getRemoteResource(nullptr, "c", ResourceTypeFile, true), nullptr);
}
