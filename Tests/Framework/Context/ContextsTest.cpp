#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUUIDService.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>

#include <cstdlib>

using namespace Zentik;

namespace
{
constexpr const char* uuidKey = "MEADOWRUN_UUID";

/// Makes another identifier for each installation.
class Factory : public CFrameworkObjectFactory
{
public:
    IUUIDService* createUUIDService() override
    {
        struct Service : IUUIDService
        {
            void retrieveUUID(std::string& uuid) override { uuid = "fresh"; }
        };
        return new Service;
    }
};
}

TEST(Contexts, ReadTheDeviceOnce)
{
    const JavaMachine machine;
    machine.answer("NQMUtils.getMacAddress", "02:00:00:00:00:01");
    machine.answer("NQMUtils.getSerialNumber", "abc");
    machine.answer("NQMUtils.getAndroidId", "");
    machine.answer("NQMUtils.getDeviceModel", "iPhone2,1");
    machine.answer("NQMUtils.getRAMSize", int64_t{1} << 33);
    setenv("LC_ALL", "zh_TW.UTF-8", 1);
    Services services;
    CDeviceContext* const device = services.getDeviceContext();
    unsetenv("LC_ALL");

    EXPECT_EQ(device->getPlatformName(), "android");
    EXPECT_EQ(device->getMACAddress(), "02:00:00:00:00:01");
    EXPECT_EQ(device->getDeviceId(), "664af1a949e673a78e2e548696f69cd8");
    EXPECT_EQ(device->getDevsn(), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(device->getDevaid(), "");
    EXPECT_EQ(device->getOSLanguage(), "zh-Hant");
    EXPECT_EQ(device->getRAMSize(), int64_t{1} << 33);
    EXPECT_TRUE(device->isLowEndDevice());
    EXPECT_EQ(services.getAppContext()->getAppName(), "Meadowrun");

    machine.takeNotes();
    services.getDeviceContext()->getCountryCode();
    services.getAppContext()->getAppVersion();
    EXPECT_THAT(machine.takeNotes(), testing::ElementsAre());
}

TEST(Contexts, KnowLittleWithoutJava)
{
    Services services;
    CDeviceContext* const device = services.getDeviceContext();
    EXPECT_EQ(device->getDeviceId(), "");
    EXPECT_EQ(device->getRAMSize(), 0);
    EXPECT_FALSE(device->isLowEndDevice());
    EXPECT_TRUE(device->setDeviceToken("token"));
    EXPECT_FALSE(device->setDeviceToken(nullptr));
    EXPECT_EQ(device->getDeviceToken(), "token");
}

TEST(Contexts, AnInstallationKeepsItsIdentifier)
{
    engine::UserDefaults* const store = engine::UserDefaults::instance();
    store->setString(uuidKey, "");
    Services services;
    services.setObjectFactory(engine::Ref<Factory>::adopt(new Factory));
    EXPECT_EQ(CUserContext().getUUID(), "fresh");
    EXPECT_EQ(store->getString(uuidKey), "fresh");
    store->setString(uuidKey, "kept");
    EXPECT_EQ(CUserContext().getUUID(), "kept");
    store->setString(uuidKey, "");
}
