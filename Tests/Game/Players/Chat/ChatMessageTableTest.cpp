/*
 * Checks the table that keeps chat messages in an SQLite file. Each test starts without the file,
 * opens the store, and reaches the rows through short-lived table objects. Messages are written
 * and read back as texts, to check that odd characters survive, that pages and clean-ups cut at
 * the right second, and that late messages are sorted in. The last test damages the file and
 * expects an empty but working history.
 */
#include "Game/Players/Chat/ChatMessageTable.h"

#include "Engine/Files/Files.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Players/Chat/ChatDB.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using Zentik::MessageEntry;

namespace
{
MessageEntry* makeMessage(int64_t id, int time, const std::string& text, int64_t from = 8)
{
    MessageEntry* const message = MessageEntry::create();
    message->setMessageId(id);
    message->setMessageType(55);
    message->setFromId(from);
    message->setXId(8);
    message->setTimestamp(time);
    message->setMessage(text);
    return message;
}

std::vector<std::string> textsOf(const ChatMessages& messages)
{
    std::vector<std::string> texts;
    for (const MessageEntry* const message : messages)
        texts.push_back(message->getMessage());
    return texts;
}

class ChatMessageTableTest : public testing::Test
{
protected:
    // The body runs after the members are set up, so path is known here and the store has not been
    // opened yet.
    ChatMessageTableTest() { std::filesystem::remove(path); }

    std::vector<std::string> getAll()
    {
        ChatMessages messages;
        // 1000 is more than any test stores, so this reads the whole table.
        table().getLast(messages, 1000, 0);
        return textsOf(messages);
    }
    // Each call makes a new table object. The rows live in the store, so they are still there for
    // the next object.
    ChatMessageTable table(int mostRows = 200) { return {&store, "p2p_chat_8", mostRows}; }

    // Declared first and so destroyed last: messages left to the pool outlive the store and the
    // services.
    engine::AutoreleasePool pool;
    Services services;
    const std::string path = engine::Files::getWritablePath() + "history.db3";
    ChatDB store;
};
}

TEST_F(ChatMessageTableTest, KeepsEveryTextAsItIs)
{
    // Quotes, SQL, format signs, a path, broken UTF-8, an empty text and a long one.
    const std::string texts[] = {
        "it's", "'); DROP TABLE p2p_chat_8; --", "%s%n%d", "../../x", "<b>\xff\xc3(\"", "ü 🌽",
        "",     std::string(5000, 'x'),
    };
    ASSERT_TRUE(store.open(path));
    for (const std::string& text : texts)
        EXPECT_TRUE(table().add(makeMessage(1, 1, text)));
    EXPECT_THAT(getAll(), testing::ElementsAreArray(texts));

    EXPECT_TRUE(table().changeMsgStr(1, "x' where 1; --"));
    MessageEntry* const last = table().getMessage(1);
    ASSERT_TRUE(last);
    EXPECT_EQ(last->getMessage(), "x' where 1; --");
    EXPECT_EQ(last->getMessageType(), 55);
    EXPECT_EQ(last->getFromId(), 8);

    // Other versions of the game read the same file.
    std::string stored;
    // The quote has to be stored as <SQ>, which the query makes visible by turning it into a bar.
    // The seven numbers fill the columns that createMessage reads before the text.
    store.query([&](SQLite::Statement& row) { stored = ChatMessageTable::createMessage(row)->getMessage(); },
                "select 1, 2, 3, 4, 5, 6, 7, replace(msg, '<SQ>', '|') from p2p_chat_8");
    EXPECT_EQ(stored, "x| where 1; --");
}

TEST_F(ChatMessageTableTest, GivesPages)
{
    ASSERT_TRUE(store.open(path));
    const int times[] = {10, 20, 30, 40, 50, 50, 50, 50, 60};
    for (int i = 0; i < 9; ++i)
        table().add(makeMessage(i, times[i], std::to_string(i)));

    ChatMessages messages;
    table().getLast(messages, 2, 1);
    // The offset of 1 skips the newest, and the page runs from old to new.
    EXPECT_THAT(textsOf(messages), ElementsAre("6", "7"));
    messages.clear();
    EXPECT_EQ(table().getLast(messages, 0, 0), 0);
    // All of the last second come with the page.
    EXPECT_EQ(table().getLastByTime(messages, 0, 5), 8);
    EXPECT_EQ(messages.front()->getTimestamp(), 50);
    messages.clear();
    // Three rows lie before 40. The two oldest come, the later one first.
    EXPECT_EQ(table().getLastBeforeTime(messages, 40, 2), 2);
    EXPECT_THAT(textsOf(messages), ElementsAre("1", "0"));

    // Nine rows are one too many for a table of 8. The next check has room for 200 and removes
    // nothing.
    EXPECT_EQ(table(8).checkDBCount(0), 8);
    EXPECT_EQ(table().checkDBCount(20), 8);
    EXPECT_TRUE(table().deleteMsgByTimeAndFrom(8, 60));
    // Takes what is older than 50 and leaves that second itself.
    EXPECT_TRUE(table().deleteMsgByTime(50));
    EXPECT_THAT(getAll(), ElementsAre("4", "5", "6", "7"));
    EXPECT_TRUE(table().clearDB());
    EXPECT_EQ(table().getCount(), 0);
}

TEST_F(ChatMessageTableTest, PutsLateMessagesIntoTheirPlaces)
{
    ASSERT_TRUE(store.open(path));
    table().addRange({makeMessage(1, 10, "before"), makeMessage(2, 40, "hello"), makeMessage(3, 40, "now")});
    ChatMessages late = {makeMessage(4, 20, "away"), makeMessage(5, 40, "hello"), makeMessage(6, 40, "hello")};
    // The ids differ, so a message is known by its time and content. One stored "hello" cancels
    // one late "hello", and the second stays.
    dropKnown(late, table().getAround(late));
    EXPECT_THAT(textsOf(late), ElementsAre("away", "hello")) << "who says it twice is heard twice";
    EXPECT_TRUE(table().addLate(late));
    // The late "hello" stands before "now", although both belong to second 40.
    EXPECT_THAT(getAll(), ElementsAre("before", "away", "hello", "hello", "now"));
}

TEST_F(ChatMessageTableTest, StartsAnewWithADamagedFile)
{
    ASSERT_TRUE(store.open(path));
    for (int i = 0; i < 500; ++i)
        table().add(makeMessage(i, i, "a message of some length, so that there are several pages"));
    store.close();
    // Keeps the beginning of the file but loses most of its pages.
    std::filesystem::resize_file(path, 8192);
    for (const char* const damage : {"cut", "overwritten"})
    {
        EXPECT_TRUE(store.open(path)) << damage;
        EXPECT_THAT(getAll(), IsEmpty()) << damage;
        EXPECT_TRUE(table().add(makeMessage(1, 1, "new"))) << damage;
        store.close();
        // Prepares the next round, in which even the beginning is no longer a database.
        writeFile(path, "this is no history, but long enough to be taken for one: " + std::string(5000, 'x'));
    }

    // Where no file can be, the chat goes on without.
    EXPECT_FALSE(store.open(path + "/below/a/file.db3"));
    EXPECT_FALSE(table().add(makeMessage(1, 1, "lost")));
    EXPECT_EQ(table().getCount(), 0);
    EXPECT_EQ(table().getMessage(1), nullptr);
}
