/*
 * Checks the chat type found in a message text: 1 without a type field, 0 when no digit follows
 * it, otherwise its first digit, so 42 gives 4.
 */
#include "Framework/Messaging/MessageEntry.h"

#include <gtest/gtest.h>

TEST(MessageEntry, TakesItsChatTypeFromTheText)
{
    const struct
    {
        const char* text;
        int type;
    } cases[] = {{"", 1},          {"hello", 1},       {R"({"type":2,"text":"hi"})", 2}, {R"({"type":x})", 0},
                 {"\"type\":", 0}, {R"("type":42)", 4}};
    const auto entry = engine::Ref<Zentik::MessageEntry>::adopt(new Zentik::MessageEntry);
    for (const auto& [text, type] : cases)
    {
        entry->setMessageStr(text);
        EXPECT_EQ(entry->getChatType(), type) << text;
    }
}
