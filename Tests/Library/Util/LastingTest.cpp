#include "Library/Util/Lasting.h"

#include <gtest/gtest.h>

#include <string>

using namespace Zentik;

namespace
{
extern Lasting<std::string> text;

/// Uses the global before its own place in this file comes, and after everything else has ended.
struct Early
{
    Early() { *text += "early"; }
    ~Early()
    {
        if (!text->starts_with("early"))
            std::abort();
    }
} early;

constinit Lasting<std::string> text;
}

TEST(Lasting, ServesBeforeMainAndAfterIt)
{
    EXPECT_TRUE(text->starts_with("early")) << *text;
    *text += ", main";
}
