/*
 * Plays two starts of the game on one device folder, to show that the second finds what the first
 * has stored. The test first fills a server folder with three archives and a version table. A Game
 * then reads the versions, downloads the packages, shows a translated text and connects to a
 * messaging server, in that order, since each step uses the results of earlier ones. Requests and
 * messages are recorded, and taking a record empties it, so every check sees only what is new.
 */
#include "Engine/Text/Label.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Messaging/ChatMessages.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/Notifications.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Host/MessagingServer.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Tests/Support/Downloads.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;
using testing::StartsWith;
using testing::UnorderedElementsAre;

namespace
{
// The name is both the key in the version table and the path on the server, the place is below the
// device's resource cache, and the file is a path inside the archive. The archive's top folder
// repeats the last part of the place: "7/skeleton.json" ends up as "buildings/7/skeleton.json".
const struct Package
{
    const char* name;
    const char* place;
    const char* file;
    const char* content;
} packages[] = {{"loc/de.lproj.zip", "de.lproj", "de.lproj/Localizable.strings", R"("barn" = "Scheune";)"},
                {"assets/7.zip", "buildings/7", "7/skeleton.json", "{}"},
                {"lua_scripts/pet.zip", "scripts/pet", "pet/pet.lua", "return 7"}};

/// One run of the game up to its first text, with the same device each time.
class Game : public IWebRequestDelegate, public IResourceDownloadCollectionDelegate, public engine::has_slots
{
public:
    explicit Game(const std::string& folder) : m_device(folder + "device/", folder + "server")
    {
        CLocalizationManager* const texts = m_device.services.getLocalizationManager();
        texts->addSupportLanguage("de");
        m_device.resources->loadLocalVersionInfo();
        // The test puts no files below this address, so each package has to fall back to the next
        // server.
        m_device.resources->addResourceServerEntry({m_device.server.getUrl() + "broken/static/", 1});
        m_device.resources->addResourceServer((m_device.server.getUrl() + "static/").c_str());
        ConnectionStateChanged::onReceivedCallback.connect(this, &Game::onConnectionState);
        PushMessage::onReceivedCallback.connect(this, &Game::onPush);
    }
    // The hub is shared by both games and outlives this one, so the connection must be closed
    // here.
    ~Game() override { MessageHub::instance()->disconnect(); }

    void readVersions()
    {
        CConfiguration* const versions = m_device.services.getConfigurationManager()->get("resource_version");
        versions->init("resourceVersion_remote.plist");
        versions->setRemoteVersion(fetch("version").c_str());
        // The table is fetched only when the version differs from the stored one. Either way it is
        // then read back from the device, so both starts take the same path from here on.
        if (versions->isNeedUpdate())
        {
            const std::string table = fetch("resource_version.json");
            EXPECT_TRUE(versions->save(table.data(), table.size()));
        }
        std::vector<char> table;
        CJSONReader reader;
        EXPECT_TRUE(versions->load(table) && reader.parse(&table));
        m_device.resources->readRemoteVersionInfo(reader.getRootDataObject());
    }

    void download()
    {
        CResourceDownloadCollection batch(this);
        for (const Package& package : packages)
            batch.addResource(
                m_device.resources->getRemoteResource(package.name, package.place, ResourceTypeZip, false), false);
        batch.startDownload();
        EXPECT_TRUE(runUntil([this] { return m_isComplete; }));
        EXPECT_EQ(batch.getFailedOnRequire(), 0);
        // The next game's constructor loads these versions; without them it would have nothing to
        // compare with the table.
        m_device.resources->saveLocalVersionInfo();
    }

    std::string showText()
    {
        CLocalizationManager* const texts = m_device.services.getLocalizationManager();
        texts->setCurrentLanguage("de");
        const std::string text = texts->getString("barn", nullptr);
        Stage stage({200, 60});
        engine::Label* const label = engine::Label::create(text, "", 32);
        label->setPosition({100, 30});
        stage.add(label);
        stage.run();
        stage.save("first-start");
        return text;
    }

    void connect(int port)
    {
        // Connecting isn't enough to be ready: onConnectionState() has to authorize first, which
        // happens during the wait below.
        EXPECT_TRUE(MessageHub::instance()->connect("localhost", port, player, "token", 1));
        EXPECT_TRUE(runUntil([] { return MessageHub::instance()->isReady(); }));
    }

    /// What comes back from a player who writes to himself.
    std::string chat(const std::string& line)
    {
        // The receiver is the player's own id, so the server pushes the message back and onPush()
        // stores it. As m_heard is never cleared, a second call would return the first answer at
        // once.
        auto* const message = new SendMessage;
        message->setMessage(MessageEntry::create());
        message->getMessage()->setXId(player);
        message->getMessage()->setMessageId(42);
        message->getMessage()->setMessageType(55);
        message->getMessage()->setMessage(line);
        message->send();
        EXPECT_TRUE(runUntil([this] { return !m_heard.empty(); }));
        return m_heard;
    }

    std::vector<std::string> takeUrls() { return m_device.takeUrls(); }

private:
    std::string fetch(const std::string& name)
    {
        auto* const request = new CWebRequestBase;
        request->setServiceURL((m_device.server.getUrl() + name).c_str());
        request->setDelegate(this);
        // Without this, the wait for a second request would end at once with the first one's text.
        // An empty body counts as no answer yet, while a failure gives the text "failed" and ends
        // the wait.
        m_answer.clear();
        m_device.services.getWebServiceProxy()->send(request);
        EXPECT_TRUE(runUntil([this] { return !m_answer.empty(); }));
        return m_answer;
    }
    void onWebRequestSuccessed(CWebRequestBase* request) override { m_answer = request->getResponseDataString(); }
    void onWebRequestFailed(CWebRequestBase*) override { m_answer = "failed"; }
    void onOneResourceDownloadCompleted(bool, CRemoteResource*, CResourceWebRequest*) override {}
    void onAllResourceDownloadCompleted(CResourceDownloadCollection*) override { m_isComplete = true; }

    void onConnectionState(ConnectionStateChanged* change)
    {
        if (change->getCurrentState() == ConnectionState_Connected)
            MessageHub::instance()->authorize();
    }
    void onPush(PushMessage* push) { m_heard = push->getMessage()->getMessage(); }

    static constexpr int64_t player = 7;
    Installation m_device;
    std::string m_heard;
    std::string m_answer;
    // Never reset, so download() can wait properly only once for each Game.
    bool m_isComplete = false;
};
}

TEST(FirstStart, DownloadsWhatTheNextOneFindsThere)
{
    const std::string folder = engine::Files::getWritablePath() + "first/";
    std::filesystem::remove_all(folder);
    std::string table;
    for (const Package& package : packages)
    {
        const std::string archive = makeArchive({{package.file, package.content}});
        const std::string name = package.name;
        // Cuts at the last dot because a name can contain several: "loc/de.lproj.zip" becomes
        // "loc/de.lproj_5.zip", the address the manager builds from name and version "_5".
        writeFile(folder + "server/static/" + name.substr(0, name.rfind('.')) + "_5.zip", archive);
        table += (table.empty() ? "{" : ",") + ("\"" + name + "\":\"_5#" + std::to_string(archive.size())) + "#" +
                 md5Hex(archive) + "\"";
    }
    writeFile(folder + "server/resource_version.json", table + "}");
    // The process id stays the same for both games, so the second sees no change of version and
    // skips the table.
    writeFile(folder + "server/version", std::to_string(getpid()));
    MessagingServer messaging;

    {
        // The block destroys the first game before the second opens the same device folder.
        Game first(folder);
        first.readVersions();
        EXPECT_THAT(first.takeUrls(), ElementsAre("/version", "/resource_version.json"));
        first.download();
        std::vector<std::string> urls = first.takeUrls();
        // Failed attempts at the first server are left out; what counts is that each package is
        // fetched once from the second.
        std::erase_if(urls, [](const std::string& url) { return url.starts_with("/broken/"); });
        EXPECT_THAT(urls, UnorderedElementsAre("/static/loc/de.lproj_5.zip", "/static/assets/7_5.zip",
                                               "/static/lua_scripts/pet_5.zip"));
        EXPECT_EQ(readFile(folder + "device/Resources/buildings/7/skeleton.json"), "{}");
        EXPECT_EQ(first.showText(), "Scheune");
        first.connect(messaging.getPort());
        EXPECT_EQ(first.chat("Moin!"), "Moin!");
        EXPECT_THAT(messaging.takeCalls(), Contains("send_msg(7, 42, 55, Moin!)"));
    }
    Game second(folder);
    second.readVersions();
    second.download();
    EXPECT_EQ(second.showText(), "Scheune");
    second.connect(messaging.getPort());
    // Also covers the download() above: no package was requested again, so the text came from the
    // device.
    EXPECT_THAT(second.takeUrls(), ElementsAre("/version"));
    // The second game never chats, so a call found here would be the first game's message sent
    // again.
    EXPECT_THAT(messaging.takeCalls(), Not(Contains(StartsWith("send_msg"))));
}
