/*
 * Tests the translator and the profanity filter without a network: WebRecorder catches their
 * requests, and answer() plays the service's reply. The fixture gives both singletons the same
 * address and keys, then listens to what they report, through Lua listeners for scripts and
 * through the event centre for C++. Replies that are wrong, empty or absent get as much attention
 * as good ones.
 */
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Players/Chat/ProfanityFilter.h"
#include "Game/Players/Chat/ProfanityFilterHelper.h"
#include "Game/Players/Chat/Translator.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>

using Zentik::MessageEntry;

namespace
{
/// The texts are encoded and signed by Java.
class TextServicesTest : public testing::Test, public engine::has_slots
{
protected:
    TextServicesTest()
    {
        for (MessageHandleCommon* const service : {static_cast<MessageHandleCommon*>(Translator::instance()),
                                                   static_cast<MessageHandleCommon*>(ProfanityFilter::instance())})
        {
            service->setServiceURI("https://text.example.com/api/v2/profanity");
            service->setAppId("farm");
            service->setSecretKey("secret");
            // The address is emptied for each test. ChecksNamesOnce finds it filled again after a
            // request, with the host and path taken from the URI.
            service->setPostAddress(nullptr);
        }
        services->getEventCenter()->sigProfanity.connect(this, &TextServicesTest::onChecked);
    }
    ~TextServicesTest() override
    {
        // The translator outlives the fixture, so its Lua listener is removed while the scripts
        // member still exists. The empty URI leaves the filter without a service, as at the end of
        // ChecksNamesOnce.
        Translator::instance()->onMessageTranslatedLua.clear();
        ProfanityFilter::instance()->setServiceURI("");
    }

    void onChecked(const std::string& text, const std::string& filtered) { checked += text + ">" + filtered + ";"; }

    void answer(const std::string& document)
    {
        ASSERT_FALSE(recorder.requests.empty());
        // Answers the oldest open request, while getBody() reads the newest; with one request
        // under way they are the same. end() closes it, and the recorder is then empty again.
        recorder.requests.front()->receive(document.data(), document.size());
        recorder.end(true);
    }
    std::string getBody() const
    {
        return recorder.requests.empty() ? "" : WebRecorder::getBody(*recorder.requests.back());
    }

    // The order of the members matters: the scripts are made from the services, so they are built
    // after them and destroyed before them.
    JavaMachine java;
    engine::AutoreleasePool pool;
    GameServices services;
    WebRecorder& recorder = *WebRecorder::install(*getApp());
    const Scripts scripts{*services->getLuaService()};
    std::string checked;
};
}

TEST_F(TextServicesTest, TranslatesMessages)
{
    Translator& translator = *Translator::instance();
    translator.onMessageTranslatedLua.connect(scripts.keep(
        "function(message, success, text) note(message:getMessage(), tostring(success), text or 'none') end"));
    MessageEntry* const message = MessageEntry::create();
    message->setMessage("hi");
    // A text can't add fields of its own.
    translator.requestTranslate("it's a&target=x (1+1)!", "en", "de", "7", true, 0, message);
    // The fields stand in alphabetical order. In q the "&" becomes %26 and the "=" becomes %3D, so
    // "target=x" remains part of the text.
    EXPECT_EQ(getBody(), "appId=farm&profanity=censor&q=it%27s%20a%26target%3Dx%20%281%2B1%29%21&source=en&target=de&"
                         "timeStamp=1970-01-01T00%3A00%3A00Z&userId=7");
    EXPECT_EQ(Translator::getTranslationData(message)->getTargetLanguage(), "de");

    answer(R"({"errorCode": 0, "translation": {"targetText": "hallo"}})");
    // Three answers lead to one more note: the error code and the broken document pass without a
    // word, while the empty answer is reported as a failure.
    for (const char* const useless : {R"({"errorCode": 5})", "no JSON", ""})
    {
        translator.requestTranslate("hi", "en", "de", "7", false, 0, message);
        answer(useless);
    }
    EXPECT_EQ(scripts.takeNotes(), "hi true hallo;hi false none;")
        << "scripts hear of a missing answer, not of a wrong one";
}

TEST_F(TextServicesTest, ChecksNamesOnce)
{
    ProfanityFilterHelper& helper = *ProfanityFilterHelper::instance();
    helper.requestFilter("darn it ", scripts.keep("function(text, filtered) note(text .. '>' .. filtered) end"));
    EXPECT_EQ(ProfanityFilter::instance()->getPostAddress(), "text.example.com\n/api/v2/profanity");
    // The reply lacks the space at the end of "darn it ", yet the listeners get "**** it " with
    // it: the filter puts it back.
    answer(R"({"errorCode": 0, "profanity": "**** it"})");
    EXPECT_EQ(std::exchange(checked, ""), "darn it >**** it ;");
    EXPECT_EQ(scripts.takeNotes(), "darn it >**** it ;");

    // Both the checked text and its filtered form are known by now, so each is answered at once
    // and no request goes out.
    helper.requestFilter("darn it ", 0);
    helper.requestFilter("**** it ", 0);
    EXPECT_TRUE(recorder.requests.empty());
    EXPECT_EQ(std::exchange(checked, ""), "darn it >**** it ;**** it >**** it ;");

    // Whoever waits goes on with the text as it is.
    helper.requestFilter("one", 0);
    // Three failures in turn: the request breaks off, the reply cannot be parsed, and there is no
    // service to ask. In each case the listener still gets the text, unchanged.
    recorder.end(false);
    helper.requestFilter("two", 0);
    answer("no JSON");
    ProfanityFilter::instance()->setServiceURI("");
    helper.requestFilter("three", 0);
    EXPECT_EQ(checked, "one>one;two>two;three>three;");
}
