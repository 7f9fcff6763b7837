/*
 * Checks the bridge between C++ and Java against a Java machine that a test starts for itself.
 * Calls go out through java::call and java::run, with the fallback value deciding the type of the
 * result, and the machine notes calls, gives prepared answers or fails on demand. Taking the notes
 * also clears them, so a test reads them after each group of calls. Without a machine, or on a
 * thread that is not attached, a call gives its fallback.
 */
#include "Engine/Platform/Java.h"

#include "Engine/Platform/Device.h"
#include "Engine/Scroll/EditBox.h"
#include "Engine/Text/TextField.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>
#include <zip.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <sstream>
#include <thread>

using namespace engine;
using testing::ElementsAre;

namespace
{
// Class names have slashes instead of dots, which is the form that FindClass expects.
constexpr const char* utils = "com/zentik/meadowrun/Native/NQMUtils";
constexpr const char* surface = "com/zentik/meadowrun/engine/Surface";

/// What the library calls and what it exports, with the signatures that phones know. S is a text.
constexpr struct
{
    const char* type; ///< in the game's package
    const char* methods;
} contract[] = {
    {"Native/NQMUtils",
     "getMacAddress()S getSerialNumber()S getAndroidId()S getUUID()S getDeviceOS()S getDeviceModel()S "
     "getCountryCode()S "
     "getAppName()S getMajorVersionString()S getVersionString()S getProxyServer()S getDNSServersForCURL()S "
     "getDeviceGAID()S getIMEI()S getIMSI()S getIPByHostName(S)S getRAMSize()J getCPUFrequency()J "
     "getAvailableSpaceInBytes()J getTotalRAM()I getTotalAppHeapMemorySize()I getTotalSystemAvailableMemorySize()I "
     "getUsedMemory()F getTimeDifference(I)F isConnectedByWifi()Z isDeviceKindle()Z getActualContentSize(SSSS)S "
     "urlEncoding(SS)S GenerateSha256(SS)S copyToClipBoard(S)Z getClipBoardText()S openURL(S)Z sendEmail(SSS)Z "
     "sendSMS(S)Z showMessageBox(SSSSSIJJ)V openWebView(SIIII)V destroyWebView()V getBrightness()F setBrightness(F)V "
     "scheduleLocalNotifications(SS)V scheduleLocalNotificationsNew(SSS)V cancelAndClearNotifications()V "
     "listAssetsContents(S)[S copyFile(SS)Z unzip(SS)Z saveImageToPhotoLibrary(S)V exitGame()V killApp()V "
     "onKeyBackDown()V nativeCrashed()V saveCrash()V hidePlusOneButton()V showPlusOneButton(SII)V likeUsAlert(SSSSS)V "
     "uploadInstallEvent(S)V uploadUpdateEvent(S)V uploadPurchaseEvent(DS)V recordPurchaseHistory(SS)V "
     "submitAchievement(SF)Z getContext()Landroid/content/Context; "
     "onMessageButtonClick(JIIJ)V getCanPlay()Z getNativeLocStr(S)S setPerformResumeLightLoad(Z)V setOpenUrl(S)V "
     "setDeepLinkParams(SS)V"},
    {"Native/FilesCopyManager", "createDirectory(S)V"},
    {"QMSGoogleAppInvite", "invite(SSS)V"},
    {"sdk/firebase/SdkFirebaseController", "setCrashlyticUserId(S)V deviceToken(S)V"},
    {"QMSToraviSDK",
     "init()V isLoggedIn()Z login()V logout()V getUserInfo()S getChannelId()I getChannelName()S doPurchase(S)V "
     "showPrivacyWindow()V setLoginType(I)V setGuid(S)V loadProducts([I)V traceServiceMonitoring(SSSIII)V "
     "rumLogEvent(SSS)V showUserServiceWindow()V showUserCenter()V showGuestLimitedWindow()V showRealNameAutWindow()V "
     "onMinorOnlineRestrictionsCloseGame()V onTrialTimeOutShowLogin()V onResponse(IZS)V"},
    {"googleInapp/GoogleIabHelper", "purchaseWithId(SSS)V startHelper(S)V setUid(S)V checkOngoingPurchase()V "
                                    "CAwardCurrencyToUser(SIZSSS)V localizedCurrencyCallback(S)V"},
    {"huaweiInapp/HuaweiPayment", "purchaseWithId(SSS)V startHelper(S)V setUid(S)V checkOngoingPurchase()V "
                                  "CAwardCurrencyToUser(SIZSSS)V localizedCurrencyCallback(S)V"},
    {"amazoniap/AmzIapManager",
     "purchaseWithId(S)V getProductData(S)V CAwardCurrencyToUser(SZSS)V updateItemPrices(S)V"},
    {"sdk/yomob/SdkYomobController",
     "requestVideo()V play()V createNewCredentials(SS)V updateVideoStatus(Z)V rewardUserOnVideoFinished()V"},
    {"FyberPublisher",
     "requestVideo()V play()V createNewCredentials(SSS)V updateVideoStatus(Z)V rewardUserOnVideoFinished()V"},
    {"GoogleAdService", "requestVideo()V play()V setAdUnitId(S)V updateVideoStatus(Z)V rewardUserOnVideoFinished()V"},
    {"sdk/huaweiAd/SdkHuaweiAdController",
     "requestVideo()V play()V updateVideoStatus(Z)V rewardUserOnVideoFinished()V"},
    {"sdk/ironsource/SdkIronSourceController",
     "requestVideo()V play()V updateVideoStatus(Z)V rewardUserOnVideoFinished()V"},
    {"VungleController", "setHandler(J)V init(S)V play()V stop()V isVideoAvailable()Z nativeRewardCallback(JSI)V "
                         "nativeVideoStart(J)V nativeVideoEnd(JZ)V"},
    {"Meadowrun",
     "closeWindow()V passBack()Z postRequest()V nativeMemoryLow()V onNotificationResume(ZZSS)V onSaveImage(Z)V "
     "onSendAppUsage()V onSendAppLaunchTime()V onMoveDumpInfo()V"},
    {"TrackingServiceHandler", "setMatId(S)V"},
    {"RLSLogger", "addMessageNative(SI)V"},
    {"GoogleGameService", "onGoogleGameServerConnect(Z)V onGetGooglePlayUserData(S)V"},
    {"engine/Surface", "created(II)V frame()V paused()V resumed()V terminated()V touches(I[I[F[F)V insertText(S)V "
                       "deleteBackward()V keyboard(ZFF)V measure(SSFI)S editBoxButton(S)V openKeyboard()V "
                       "closeKeyboard()V setInputLenLimit(I)V setEnableKeyboardStateCheck(Z)V editBoxCallFunc(SS)V"},
};

// Turns the short form of the table into a JNI signature: (SI)V becomes (Ljava/lang/String;I)V.
// Each capital S is replaced, so a class name written out in the table must not contain one, and
// the JNI type short, which is S as well, cannot be expressed.
std::string withTexts(const std::string& signature)
{
    std::string full;
    for (const char letter : signature)
        full += letter == 'S' ? "Ljava/lang/String;" : std::string(1, letter);
    return full;
}
}

TEST(Java, HasEveryMethodOfTheContract)
{
    const JavaMachine machine;
    java::Attached environment;
    for (const auto& entry : contract)
    {
        const jclass type = environment->FindClass((std::string("com/zentik/meadowrun/") + entry.type).c_str());
        ASSERT_NE(type, nullptr) << entry.type;
        // Methods are separated by blanks, so a string in the table that goes on in the next line
        // has to end with one.
        std::istringstream methods(entry.methods);
        for (std::string method; methods >> method;)
        {
            // Splits at the first bracket: openURL(S)Z gives the name openURL and the signature
            // (S)Z.
            const size_t bracket = method.find('(');
            const std::string signature = withTexts(method.substr(bracket));
            const std::string name = method.substr(0, bracket);
            // Looks for static methods only, so an instance method of the same name and signature
            // does not count.
            EXPECT_NE(environment->GetStaticMethodID(type, name.c_str(), signature.c_str()), nullptr)
                << entry.type << " " << method;
            // A method that is not found leaves a Java exception behind, and further lookups must
            // not be made while one is pending.
            environment->ExceptionClear();
        }
    }
}

TEST(Java, CarriesAllTextsUnchanged)
{
    const JavaMachine machine;
    // JNI's own text functions use a modified UTF-8 that writes characters beyond 16 bits, such as
    // emoji, differently. The row also has the empty text, joined emoji, right-to-left script, a
    // line break and quotes.
    for (const std::string text : {"", "Farm", "مرحبا بكم", "農場 😀👩‍🌾", "Größe\n\"x\""})
    {
        EXPECT_TRUE(java::call(utils, "copyToClipBoard", false, text));
        // The fallback differs from all of the texts, so a failed call cannot pass for a good one.
        EXPECT_EQ(java::call(utils, "getClipBoardText", std::string("?")), text);
        EXPECT_THAT(machine.takeNotes(),
                    ElementsAre("NQMUtils.copyToClipBoard(" + text + ")", "NQMUtils.getClipBoardText()"));
    }
    // The text ends after two bytes of a character that needs three. The torn rest arrives as one
    // replacement character, and the part before it is kept.
    java::call(utils, "copyToClipBoard", false, "cut \xE6\xBC");
    EXPECT_EQ(java::call(utils, "getClipBoardText", std::string()), "cut \uFFFD");
    // Throws away the notes of the two calls above, so that the next check sees just its own.
    machine.takeNotes();
    java::run("com/zentik/meadowrun/QMSToraviSDK", "loadProducts", std::vector<int>{3, 1, 2});
    EXPECT_THAT(machine.takeNotes(), ElementsAre("QMSToraviSDK.loadProducts([3, 1, 2])"));
}

TEST(Java, FallsBackWhenACallFails)
{
    const std::string fallback = "none";
    const auto country = [&] { return java::call(utils, "getCountryCode", fallback); };
    // No machine exists yet, so this has to come before the one below is made.
    EXPECT_EQ(country(), fallback);
    EXPECT_EQ(java::getEnvironment(), nullptr);

    const JavaMachine machine;
    machine.answer("NQMUtils.getCountryCode", "CN");
    EXPECT_EQ(country(), "CN");
    // A new thread does not know the machine: the first call gives the fallback, and the same call
    // works once the thread is attached. Joining at once keeps the thread from meeting the failure
    // that is set up next.
    std::thread(
        [&]
        {
            EXPECT_EQ(country(), fallback);
            const java::Attached attached;
            EXPECT_EQ(country(), "CN");
        })
        .join();

    machine.fail("NQMUtils.getCountryCode");
    EXPECT_EQ(country(), fallback);
    // The failed call must clear its exception, or the next use of the environment would run into
    // it.
    EXPECT_FALSE(java::getEnvironment()->ExceptionCheck());
    // The number asks for a method that returns an int, and the only one of that name returns a
    // text.
    EXPECT_EQ(java::call(utils, "getCountryCode", 7), 7) << "the result has another type";
    EXPECT_EQ(java::call("com/zentik/Nothing", "at", 7, "all"), 7);
    EXPECT_FALSE(java::getEnvironment()->ExceptionCheck());
}

TEST(Java, KnowsTheLanguageOfAPhone)
{
    // LC_ALL can decide the language too. With these variables gone, it is left to the locale of
    // the Java machine.
    for (const char* const desktop : {"LC_ALL", "LC_MESSAGES", "LANG"})
        unsetenv(desktop);
    const JavaMachine machine;
    constexpr const char* locale = "java/util/Locale";
    const auto choose = [](const char* tag)
    {
        // The locale is a Java object that no C++ type stands for here, so both calls spell out
        // their signatures and pass the raw value from one to the other.
        java::StaticCall find(locale, "forLanguageTag", "(Ljava/lang/String;)Ljava/util/Locale;");
        java::StaticCall setDefault(locale, "setDefault", "(Ljava/util/Locale;)V");
        const jvalue name = java::Crossing<const char*>::toJava(find.environment(), tag);
        jvalue chosen{};
        jvalue nothing{};
        // The second call takes the result of the first as its argument and is skipped if there is
        // none. A void method still needs a place for its result.
        EXPECT_TRUE(find.run(&name, chosen) && setDefault.run(&chosen, nothing));
        return getCurrentLanguage();
    };
    // The tag names the script between language and region, and the region must be found all the
    // same.
    EXPECT_EQ(choose("zh-Hant-TW"), "tw");
    EXPECT_EQ(choose("en"), "en");
}

TEST(Java, MeasuresTextsAsLabelsDo)
{
    const JavaMachine machine;
    const std::string font = "GillSans-Bold.ttf";
    // Size and width travel as texts, and the answer has the form width+height. For 80.5+17, stof
    // stops at the plus and gives 80.5, and the rest after the plus gives 17.
    const auto measured = [&](const std::string& text, const char* width)
    {
        const std::string answer = java::call(utils, "getActualContentSize", std::string(), text, font, "14", width);
        const size_t plus = answer.find('+');
        EXPECT_NE(plus, std::string::npos) << answer;
        return Size(std::stof(answer), std::stof(answer.substr(plus + 1)));
    };
    for (const char* text : {"Harvest 20 carrots", "农场😀", "مرحبا", "a long text that needs more than a line"})
    {
        // 65535 is far wider than any of these texts, so nothing wraps and the size must equal
        // that of a label without a width.
        EXPECT_EQ(measured(text, "65535"), Label::create(text, font, 14)->getContentSize()) << text;
        const Size wrapped = measured(text, "100");
        // A label of width 100 and height 0 grows downwards as it wraps. Equal heights mean that
        // both sides break the text into the same number of lines.
        EXPECT_EQ(wrapped.height, Label::create(text, font, 14, {100, 0})->getContentSize().height) << text;
        EXPECT_LE(wrapped.width, 100) << text;
    }
}

TEST(Java, TypesThroughTheSurface)
{
    Stage stage;
    const JavaMachine machine;
    TextField* field = TextField::create("", "", 20);
    stage.add(field);
    field->openKeyboard();
    // Lets the machine do what it has put off before the typing starts.
    machine.runWaiting();
    java::run(surface, "insertText", "é漢😀");
    // The characters take two, three and four bytes. Deleting must remove the whole last one, not
    // a byte or half of a pair.
    java::run(surface, "deleteBackward");
    EXPECT_EQ(field->getString(), "é漢");
    // Java reports that the keyboard is gone, and the field detaches without asking Java to close
    // it, as the notes below show.
    java::run(surface, "keyboard", false, 0.0f, 0.0f);
    EXPECT_FALSE(field->isKeyboardAttached());
    EXPECT_THAT(machine.takeNotes(), ElementsAre("Surface.openKeyboard()"));
}

TEST(Java, LimitsWhatIsTypedOnlyForItsOwnField)
{
    Stage stage;
    const JavaMachine machine;
    EditBox* const box = EditBox::create({100, 30}, nullptr);
    box->setMaxLength(7);
    stage.add(box);
    // Setting the limit tells Java nothing yet; it is sent when the box opens its keyboard.
    EXPECT_TRUE(machine.takeNotes().empty());
    box->openKeyboard();
    box->closeKeyboard();
    // The limit goes out before the keyboard opens. On closing it is raised to the largest int
    // first, so that it does not stay in force for the next field.
    EXPECT_THAT(machine.takeNotes(), ElementsAre("Surface.setInputLenLimit(7)", "Surface.openKeyboard()",
                                                 "Surface.setInputLenLimit(2147483647)", "Surface.closeKeyboard()"));
}

TEST(Java, EncodesAndSigns)
{
    const JavaMachine machine;
    // The last argument lists characters to leave alone, here the slash. The blank becomes %20, é
    // becomes its two UTF-8 bytes, and the tilde needs no encoding.
    EXPECT_EQ(java::call(utils, "urlEncoding", std::string(), "a b/é~&", "/"), "a%20b/%C3%A9~%26");
    // The first text is the key and the second the message. The 32 bytes of the digest make 44
    // characters of base64, and a line break ends them.
    EXPECT_EQ(java::call(utils, "GenerateSha256", std::string(), "key", "The quick brown fox jumps over the lazy dog"),
              "97yD9DBThCSxMpjmqm+xQ+9NWaFJRhdZl0edvC0aPNg=\n");
}

TEST(Java, UnpacksNothingOutsideOfItsFolder)
{
    const JavaMachine machine;
    const std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / "java-unzip";
    // Files left over from an earlier run would spoil the checks for what exists.
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    // Packs four bytes under the given entry name and unpacks them into the folder out. The name
    // goes into the archive as it is, dots included.
    const auto unpack = [&](const char* entry)
    {
        const std::string archive = folder / "a.zip";
        // Starts a new archive on each call, so the second one does not contain the entry of the
        // first.
        zipFile zip = zipOpen(archive.c_str(), APPEND_STATUS_CREATE);
        zipOpenNewFileInZip(zip, entry, nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, 1);
        zipWriteInFileInZip(zip, "text", 4);
        zipCloseFileInZip(zip);
        // Closing writes the directory of the archive, without which it could not be read by the
        // call below.
        zipClose(zip, nullptr);
        return java::call(utils, "unzip", false, archive, (folder / "out/").string());
    };
    EXPECT_TRUE(unpack("sub/good.txt"));
    // The folder sub did not exist before, so unpacking has to create it.
    EXPECT_EQ(std::filesystem::file_size(folder / "out/sub/good.txt"), 4u);
    EXPECT_FALSE(unpack("../bad.txt"));
    // From out, the entry would land here, one folder up. The archive beside it must survive the
    // refusal.
    EXPECT_FALSE(std::filesystem::exists(folder / "bad.txt"));
    EXPECT_TRUE(std::filesystem::exists(folder / "a.zip"));
    std::filesystem::remove_all(folder);
}
