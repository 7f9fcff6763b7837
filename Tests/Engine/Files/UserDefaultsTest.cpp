/*
 * Checks that a key-value store kept in an XML file survives a restart, a cipher, a damaged file
 * and two threads at once. The store is a singleton, so restart() makes it load anew by switching
 * the writable root, and also moves it into the fixture's own folder. The destructor resets the
 * cipher and the root, which outlive a single test.
 */
#include "Engine/Files/UserDefaults.h"

#include "Engine/Files/Files.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <pugixml.hpp>
#include <thread>

using namespace engine;

namespace
{
/// Begins with a store that has no file.
class UserDefaultsTest : public testing::Test
{
protected:
    UserDefaultsTest() { std::filesystem::create_directories(folder); }
    ~UserDefaultsTest() override
    {
        defaults->setCipher(nullptr, nullptr);
        Files::setRoots(Files::getResourcePath(), writable);
        std::filesystem::remove_all(folder);
    }

    /// Forgets what wasn't flushed, as a new start of the program does.
    void restart()
    {
        // The read under another root makes the singleton let go of what it holds; the next access
        // after the switch back loads the folder's file.
        Files::setRoots(Files::getResourcePath(), writable + "elsewhere");
        defaults->getInt("");
        Files::setRoots(Files::getResourcePath(), folder);
    }

    std::string fileContent() const
    {
        std::string bytes;
        Files::read(folder + "/UserDefaults.xml", bytes);
        return bytes;
    }

    UserDefaults* const defaults = UserDefaults::instance();
    const std::string writable = Files::getWritablePath();
    const std::string folder = writable + "defaults";
};

/// Binary, and refuses empty texts, as the game's own does.
bool encrypt(std::string_view in, std::string& out)
{
    // The length is given because a plain literal would end at its zero byte. "abc" becomes these
    // two bytes and "cba".
    out = std::string("\0!", 2) + std::string(in.rbegin(), in.rend());
    return !in.empty();
}

bool decrypt(std::string_view in, std::string& out)
{
    if (!in.starts_with(std::string_view("\0!", 2)))
        return false;
    out.assign(in.rbegin(), in.rend() - 2);
    return true;
}
}

TEST_F(UserDefaultsTest, KeepsValuesOverARestart)
{
    restart();
    // An XML element name can't start with a digit, and a parser turns a raw CR LF into LF.
    defaults->setString("12_road", " <é>\r\n");
    defaults->setDouble("time", 1577836800.1234567);
    defaults->setFloat("volume", 0.1f);
    defaults->setBool("sound", true);
    defaults->setInt("level", -7);
    defaults->withDocument([](pugi::xml_node root)
                           { root.append_child("Payment_Entries").append_child("id").text() = 5; });
    defaults->flush();
    defaults->setInt("level", 8);
    restart();
    EXPECT_EQ(defaults->getString("12_road"), " <é>\r\n");
    EXPECT_EQ(defaults->getDouble("time"), 1577836800.1234567);
    EXPECT_EQ(defaults->getFloat("volume"), 0.1f);
    EXPECT_TRUE(defaults->getBool("sound"));
    EXPECT_EQ(defaults->getInt("level"), -7);
    EXPECT_EQ(defaults->getInt("time"), 1577836800);
    EXPECT_EQ(defaults->getInt("12_road", 3), 3);
    EXPECT_EQ(defaults->getString("missing", "fallback"), "fallback");

    defaults->setInt("level", 9);
    defaults->flush();
    restart();
    defaults->withDocument([](pugi::xml_node root)
                           { EXPECT_EQ(root.child("Payment_Entries").child("id").text().as_int(), 5); });
}

TEST_F(UserDefaultsTest, TheCipherLeavesOlderValuesReadable)
{
    restart();
    // Stored before the cipher is set, so it lacks the prefix and decrypt returns false for it.
    defaults->setString("old", "plain");
    defaults->setCipher(encrypt, decrypt);
    defaults->setString("new", "secret");
    // encrypt refuses this one, yet it must come back as an empty text and not as the default.
    defaults->setString("empty", "");
    defaults->setInt("number", 1234567);
    defaults->flush();
    restart();
    EXPECT_EQ(fileContent().find("secret"), std::string::npos);
    EXPECT_EQ(fileContent().find("1234567"), std::string::npos);
    EXPECT_EQ(defaults->getString("old"), "plain");
    EXPECT_EQ(defaults->getString("new"), "secret");
    EXPECT_EQ(defaults->getString("empty", "x"), "");
    EXPECT_EQ(defaults->getInt("number"), 1234567);
}

TEST_F(UserDefaultsTest, ABrokenFileIsSetAside)
{
    // The root element is never closed, so parsing fails, and the 1 before the damage must not be
    // used.
    Files::replace(folder + "/UserDefaults.xml", "<defaults><value key=\"a\">1</value>");
    restart();
    EXPECT_EQ(defaults->getInt("a", 5), 5);
    defaults->setInt("a", 6);
    defaults->flush();
    EXPECT_TRUE(Files::exists(folder + "/UserDefaults.xml.broken"));
    restart();
    EXPECT_EQ(defaults->getInt("a"), 6);
}

TEST_F(UserDefaultsTest, ThreadsWriteAndFlush)
{
    restart();
    // Each thread counts its own key up to 50; the sum is 100 only if no flush put an older state
    // over a newer one.
    const auto work = [this](const char* key)
    {
        for (int i = 1; i <= 50; ++i)
        {
            defaults->setInt(key, i);
            defaults->flush();
        }
    };
    std::thread first(work, "first");
    std::thread second(work, "second");
    first.join();
    second.join();
    restart();
    EXPECT_EQ(defaults->getInt("first") + defaults->getInt("second"), 100);
}
