/*
 * Checks how an error's code, category, message and extra entries come out as text and as
 * name-value pairs, and what later set and reset calls leave behind.
 */
#include "Library/Debugging/CError.h"

#include "Library/Debugging/LogTypes.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace Zentik;

TEST(CError, TellsItsDetailsToLogsAndEvents)
{
    CError error(LogCategory::Network, 1021404);
    error.setMessage("not found");
    error.addEntry("category", "mine");
    error.addEntry("name", "farm");
    std::stringstream text;
    error.writeTo(text);
    // Entries are sorted by name, message included, and an added category leaves the real one
    // alone.
    EXPECT_EQ(text.str(), " { ErrorCode: 1021404, Category: Network, category=mine, message=not found, name=farm, }");

    CNameValueCollection details;
    for (const char* const name : {"category", "error_code", "message"})
        details.addEntry(name, "before");
    // Category and code overwrite earlier values, an existing message stays, and a missing name is
    // added.
    error.writeUserInfo(&details);
    EXPECT_STREQ(details.getValue("category"), "Network");
    EXPECT_STREQ(details.getValue("error_code"), "1021404");
    EXPECT_STREQ(details.getValue("message"), "before");
    EXPECT_STREQ(details.getValue("name"), "farm");
    error.writeUserInfo(nullptr);
}

TEST(CError, KeepsItsMessageUntilItIsReset)
{
    CError error;
    EXPECT_STREQ(error.getMessage(), "");
    error.set(4, 1, "first");
    // Null keeps the earlier message, and the nameless category 1000 prints as a number.
    error.set(1000, -2, nullptr);
    EXPECT_STREQ(error.getMessage(), "first");
    std::stringstream text;
    error.writeTo(text);
    EXPECT_EQ(text.str(), " { ErrorCode: -2, Category: 1000, message=first, }");

    error.reset();
    EXPECT_EQ(error.getErrorCode(), 0);
    EXPECT_EQ(error.getCategory(), 0);
    EXPECT_EQ(error.count(), 0u);
}
