/*
 * Runs the resource manager against a small web server that serves a folder on disk. The fixture
 * empties its folder and builds a device with a cache below it. A load returns null while nothing
 * is stored; the end of a download comes later as a signal, which Pictures turns into text. Hence
 * the usual rhythm: load, wait with next(), load again, then compare files and requested
 * addresses. fillTable brings in the server's version, size and checksum, as in "_2#3#checksum".
 */
#include "Framework/Resourcing/CResourceManager.h"

#include "Engine/Files/PropertyList.h"
#include "Engine/Render/Image.h"
#include "Framework/Engine/CEventCenter.h"
#include "Tests/Support/Downloads.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

namespace
{
/// Notes "+name type path" and "-name type path", with paths below the resource cache.
class Pictures : public sigslot::has_slots
{
public:
    Pictures(CEventCenter* events, const std::string& root) : m_root(root)
    {
        events->imageResourceDownloaded.connect(this, &Pictures::onReady);
        events->imageResourceDownloadFailed.connect(this, &Pictures::onFailed);
    }
    std::string next()
    {
        // Empties the store, so a call reports only what came since the last one. Two notes that
        // came together return as one string and fail a comparison with a single note.
        EXPECT_TRUE(runUntil([this] { return !m_ends.empty(); }));
        return std::exchange(m_ends, "");
    }

private:
    void onReady(const char* path, const char* name, const char* type) { add("+", path, name, type); }
    void onFailed(const char* path, const char* name, const char* type) { add("-", path, name, type); }
    void add(const char* sign, const char* path, const char* name, const char* type)
    {
        m_ends += std::string(sign) + name + " " + type + " " + std::string(path).substr(m_root.size());
    }

    const std::string m_root;
    std::string m_ends;
};

// Declaration order matters: device needs folder and content, resources needs device, and pictures
// needs device and cache. Destruction runs backwards, so pictures goes before the services it
// listens to.
class CResourceManagerTest : public testing::Test
{
protected:
    CResourceManagerTest() { resources->setBuiltInResPath((folder + "packaged").c_str()); }

    // Runs inside the initialiser of device, when folder and content already have their values.
    // Wiping keeps files of an earlier test from passing as cached.
    std::string prepare()
    {
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(content);
        return content;
    }
    std::string load(CRemoteResource* resource)
    {
        const char* const path = resources->loadResource(resource, "name", "type", 1);
        return path ? std::string(path).substr(folder.size()) : "(null)";
    }

    const std::string folder = engine::Files::getWritablePath() + "manager/";
    const std::string content = folder + "server/";
    const std::string cache = folder + "device/Resources/";
    Installation device{folder + "device/", prepare()};
    CResourceManager* const resources = device.resources;
    const std::string url = device.server.getUrl();
    Pictures pictures{device.services.getEventCenter(), cache};
};
}

// Equal versions are enough only if the file is there, in the cache or the package. A URL resource
// is content with a stored file, whatever its versions. An empty folder counts as missing. Places
// that leave the cache or fold back to its root, like "a/..", are refused even when versions
// differ.
TEST_F(CResourceManagerTest, KnowsWhatMustBeDownloaded)
{
    writeFile(folder + "packaged/packaged", "x");
    writeFile(cache + "cached", "x");
    std::filesystem::create_directories(cache + "empty");
    const struct
    {
        const char* place;
        const char* local;
        const char* remote;
        ResourceType type;
        bool needed;
    } cases[] = {
        {"cached", "_1", "_1", ResourceTypeFile, false},    {"cached", "_1", "_2", ResourceTypeFile, true},
        {"cached", "_1", nullptr, ResourceTypeFile, false}, {"cached", nullptr, nullptr, ResourceTypeFile, true},
        {"cached", nullptr, "_2", ResourceTypeUrl, false},  {"packaged", "_1", "_1", ResourceTypeFile, false},
        {"missing", "_1", "_1", ResourceTypeFile, true},    {"missing", "_1", "_1", ResourceTypeUrl, true},
        {"empty", "_1", "_1", ResourceTypeZip, true},       {"../Config/x", "_1", "_2", ResourceTypeZip, false},
        {"a/..", "_1", "_2", ResourceTypeZip, false}};
    std::string path;
    for (const auto& test : cases)
    {
        // The constructor takes the remote version before the local one, the reverse of the
        // table's columns.
        CRemoteResource resource("r.zip", test.place, test.remote, test.local, test.type, false);
        // Until a size is set, no row may ask for a download, whatever its versions say.
        EXPECT_FALSE(resources->isNeedDownload(&resource, path));
        resource.setFileSize(1);
        EXPECT_EQ(resources->isNeedDownload(&resource, path), test.needed) << test.place;
    }
    resources->setCheckContentsOfFolder(false);
    CRemoteResource empty("r.zip", "empty", "_1", "_1", ResourceTypeZip, false);
    empty.setFileSize(1);
    EXPECT_FALSE(resources->isNeedDownload(&empty, path));
    EXPECT_EQ(path, cache + "empty");
}

// Matching versions make all three look complete at first. Only the failed reads expose barn and
// well, which must then be fetched again. Nobody reads barn2, and since its name begins with
// "barn", damage has to be tied to the whole folder name.
TEST_F(CResourceManagerTest, FetchesAgainWhatIsDamaged)
{
    writeFile(cache + "barn/1.png", "\x89PNG");
    writeFile(cache + "well/1.plist", "<plist><dict>");
    writeFile(cache + "barn2/1.png", "not looked at");
    const auto needsDownload = [this](const char* place)
    {
        std::string path;
        const std::string name = std::string(place) + ".zip";
        return resources->isNeedDownload(resources->getRemoteResource(name.c_str(), place, ResourceTypeZip, false),
                                         path);
    };
    for (const char* const place : {"barn", "well", "barn2"})
    {
        resources->fillTable((std::string(place) + ".zip").c_str(), "_1#5#0", "_1.");
        EXPECT_FALSE(needsDownload(place)) << place;
    }
    EXPECT_EQ(engine::Image::create(cache + "barn/1.png"), nullptr);
    EXPECT_EQ(engine::readPropertyList(cache + "well/1.plist"), nullptr);
    resources->saveLocalVersionInfo();
    EXPECT_TRUE(needsDownload("barn"));
    EXPECT_TRUE(needsDownload("well"));
    EXPECT_FALSE(needsDownload("barn2"));
}

TEST_F(CResourceManagerTest, FetchesAResourceOnceAndFallsBack)
{
    resources->fillTable("a.zip", ("_2#3#" + md5Hex("?")).c_str(), nullptr);
    CRemoteResource* const resource = resources->getRemoteResource("a.zip", "things/a", ResourceTypeZip, false);
    EXPECT_EQ(load(resource), "(null)");
    resources->fillTable("unoffered.zip", "_2", nullptr);
    EXPECT_EQ(load(resources->getRemoteResource("unoffered.zip", "things/b", ResourceTypeZip, false)), "(null)");
    EXPECT_THAT(device.takeUrls(), IsEmpty());

    resources->addResourceServerEntry({url + "w/", 1});
    resources->addResourceServer((url + "b/").c_str());
    resources->addResourceServer((url + "c/").c_str());
    // Both loads come before the first wait, so the second must join the running download: three
    // requests, one for each server, and a single failure at the end.
    EXPECT_EQ(load(resource), "(null)");
    EXPECT_EQ(load(resource), "(null)");
    EXPECT_EQ(pictures.next(), "-name type things/a");
    EXPECT_EQ(device.takeUrls().size(), 3u);
    EXPECT_EQ(resource->getLocalVersion(), nullptr);

    const std::string archive = makeArchive({{"a/1", "x"}});
    // The version goes before the extension, so "a.zip" at "_2" is requested as "a_2.zip". Only
    // the last server has it. The checksum must match, while the 3 in the table isn't the
    // archive's size and is accepted all the same.
    writeFile(content + "c/a_2.zip", archive);
    resources->fillTable("a.zip", ("_2#3#" + md5Hex(archive)).c_str(), nullptr);
    EXPECT_EQ(load(resource), "(null)");
    EXPECT_EQ(pictures.next(), "+name type things/a");
    EXPECT_EQ(load(resource), "device/Resources/things/a");
    EXPECT_EQ(readFile(cache + "things/a/1"), "x");

    // What arrives but can't be stored hasn't arrived.
    resources->fillTable("a.zip", "_3#3#", nullptr);
    resource->setRemoteVersion("_3");
    // With the checksum out of the way, the failure has to come from unpacking.
    resource->setCheckMd5(false);
    writeFile(content + "c/a_3.zip", "no archive");
    EXPECT_EQ(load(resource), "(null)");
    EXPECT_EQ(pictures.next(), "-name type things/a");
    EXPECT_STREQ(resource->getLocalVersion(), "_2");
    EXPECT_EQ(readFile(cache + "things/a/1"), "x");
}

TEST_F(CResourceManagerTest, FetchesOnceWhatHasNoVersion)
{
    resources->addResourceServer(url.c_str());
    writeFile(content + "hat.png", "x");
    CRemoteResource* const hat = resources->getRemoteResource("hat.png", "hat.png", ResourceTypeFile, false);
    EXPECT_EQ(load(hat), "(null)");
    EXPECT_EQ(pictures.next(), "+name type hat.png");
    EXPECT_EQ(load(hat), "device/Resources/hat.png");
}

TEST_F(CResourceManagerTest, FetchesPicturesByUrl)
{
    const auto load = [&](const char* name, const std::string& picture)
    {
        const char* const path = resources->loadImage(picture.c_str(), name, "avatar", 1);
        return path ? std::string(path).substr(cache.size()) : "(null)";
    };
    device.server.answer("/ann", {200, "picture", {{"Content-Type", "image/jpeg"}}});
    // Swaps the four letters of "http" for a secure scheme; the picture must still arrive from
    // this server. Its content type supplies the extension, so "ann" is stored as "ann.jpg".
    const std::string secure = "https" + url.substr(4);
    EXPECT_EQ(load("ann", secure + "ann"), "(null)");
    EXPECT_EQ(pictures.next(), "+ann avatar ann.jpg");
    EXPECT_EQ(load("ann", secure + "ann"), "ann.jpg");
    EXPECT_EQ(load("bob", url + "bob"), "(null)");
    EXPECT_EQ(pictures.next(), "-bob avatar bob");
    // From device/Resources/ this name would climb to a file beside device/. The ten characters
    // compared are the sign and the name; the path after them is left open.
    EXPECT_EQ(load("../../ann", url + "ann"), "(null)");
    EXPECT_EQ(pictures.next().substr(0, 10), "-../../ann");
    device.server.answer("/eve", {200, "\n<html>Log in</html>", {{"Content-Type", "text/html; charset=utf-8"}}});
    EXPECT_EQ(load("eve.png", url + "eve"), "(null)");
    EXPECT_EQ(pictures.next(), "-eve.png avatar eve.png");
    device.server.answer("/dan", {200, ""});
    EXPECT_EQ(load("dan.png", url + "dan"), "(null)");
    EXPECT_EQ(pictures.next(), "-dan.png avatar dan.png");
    // A few bytes would take a gigabyte of memory.
    device.takeUrls();
    // The PNG header states 0x4000 = 16384 pixels each way, at four bytes a pixel 2^30 bytes. The
    // explicit length 8 keeps the zero bytes, at which a plain literal would end.
    device.server.answer("/joe", {200, "\x89PNG\r\n\x1a\n....IHDR" + std::string("\0\0\x40\0\0\0\x40\0", 8)});
    EXPECT_EQ(load("joe.png", url + "joe"), "(null)");
    EXPECT_EQ(pictures.next(), "-joe.png avatar joe.png");
    EXPECT_EQ(device.takeUrls().size(), 1u);
    // An advertisement has a resource, but no version either.
    resources->addResourceServer(url.c_str());
    EXPECT_EQ(this->load(resources->getRemoteResource((url + "dan").c_str(), "ad.png", ResourceTypeUrl, false)),
              "(null)");
    EXPECT_EQ(pictures.next(), "-name type ad.png");
    // Only ann.jpg may remain of all these attempts. Listing from the top folder would also show a
    // file that climbed out of the cache.
    EXPECT_THAT(readFolder(folder), ElementsAre(Pair("device/Config/", ""), Pair("device/Resources/.arrivals/", ""),
                                                Pair("device/Resources/ann.jpg", "picture"), Pair("server/", "")));
    EXPECT_EQ(load("", url + "ann"), "(null)");
}

// A cached file is returned with its full path, a missing one as the bare name. After "hd" is set,
// the lookup for the device also finds "ui" files in "ui_hd".
TEST_F(CResourceManagerTest, PrefersDownloadedFiles)
{
    writeFile(cache + "ui/a.png", "x");
    writeFile(cache + "ui_hd/b.png", "x");
    writeFile(cache + "icon/flower.jpg", "x");
    EXPECT_EQ(resources->resolveResourcePath("ui", "a.png"), cache + "ui/a.png");
    EXPECT_STREQ(resources->resolveResourcePath("ui", "b.png"), "b.png");
    EXPECT_EQ(resources->resolveResourcePath("", "b.png"), nullptr);
    resources->setResourceFolderForDevice("hd");
    EXPECT_TRUE(std::filesystem::is_directory(cache + "hd"));
    EXPECT_EQ(resources->resolveResourcePathForDevice("ui", "b.png"), cache + "ui_hd/b.png");
    EXPECT_EQ(engine::Files::fullPath("ui/a.png"), cache + "ui/a.png");

    const char* extension = nullptr;
    EXPECT_TRUE(CLocalResourceManager::imageFileExistsAtPath((cache + "icon/flower").c_str(), &extension));
    EXPECT_STREQ(extension, ".jpg");
    EXPECT_FALSE(CLocalResourceManager::imageFileExistsAtPath((cache + "icon/flower.png").c_str(), &extension));
    EXPECT_TRUE(resources->isInLocal("icon/flower.jpg"));
    EXPECT_FALSE(resources->isInLocal(""));
}

// Weights are shares of the draws: with 1 against 3, "c/" should get 4000 * 3 / 4 = 3000. The
// standard deviation is about 27, so a margin of 200 hardly ever fails by chance. Weight 0 is
// never drawn.
TEST_F(CResourceManagerTest, ChoosesServersByWeight)
{
    EXPECT_EQ(resources->getPreferResourceServer(), nullptr);
    resources->addResourceServerEntry({"a/", 0});
    EXPECT_EQ(resources->getPreferResourceServer(), nullptr);
    resources->addResourceServerEntry({"b/", 1});
    resources->addResourceServerEntry({"c/", 3});
    std::map<std::string, int> chosen;
    for (int i = 0; i < 4000; ++i)
        ++chosen[resources->getPreferResourceServer()];
    EXPECT_EQ(chosen.size(), 2u);
    EXPECT_NEAR(chosen["c/"], 3000, 200);
    // Entries that compete by weight count as one server between them, not three.
    EXPECT_EQ(resources->getResourceServerCount(), 1);
}
