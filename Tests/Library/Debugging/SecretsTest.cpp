/*
 * Checks that masking puts three asterisks in place of whole secret values in JSON, in JSON nested
 * as a string, in form data and in a binary form, while empty values and other fields keep their
 * text.
 */
#include "Library/Debugging/Secrets.h"

#include <gtest/gtest.h>

TEST(Secrets, AreMaskedWholeInEveryForm)
{
    const struct
    {
        const char* text;
        const char* shown;
    } cases[] = {
        {R"({"access_token":"Z\/m9v+Y=","level":9})", R"({"access_token":"***","level":9})"},
        {R"({"pass" : "open, sesame","email":"jörg@farm.example"})", R"({"pass" : "***","email":"***"})"},
        {R"({"token":"a\"b\\","push_token":"/c","receipt":"","name":"Ann"})",
         R"({"token":"***","push_token":"***","receipt":"","name":"Ann"})"},
        {R"({"data":"{\"token\":\"a\\\/b\\\"c\\\\\",\"level\":9}","name":"Ann"})",
         R"({"data":"{\"token\":\"***\",\"level\":9}","name":"Ann"})"},
        {R"({"token":"cut of)", R"({"token":"***)"},
        {R"({"token":7,"type":"token","name":"Ann"})", R"({"token":***,"type":"token","name":"Ann"})"},
        {"access_token=s3cret%2B1&login_session=&level=9", "access_token=***&login_session=&level=9"},
        {"\xA5token\xA4/a:b\xA5level\x09", "\xA5token\xA4/***\xA5level\x09"},
    };
    for (const auto& test : cases)
    {
        std::string text = test.text;
        Zentik::maskSecrets(text);
        EXPECT_EQ(text, test.shown);
    }
}
