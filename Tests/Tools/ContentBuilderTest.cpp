#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <array>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <memory>

namespace fs = std::filesystem;
using testing::HasSubstr;

namespace
{
/// What the builder says about a farm with one feature.
class Farm
{
public:
    Farm() { fs::create_directories(m_folder / "content/Well/layouts"); }
    ~Farm() { fs::remove_all(m_folder); }
    Farm(const Farm&) = delete;
    Farm& operator=(const Farm&) = delete;

    void write(const std::string& file, const std::string& text) const
    {
        std::ofstream(m_folder / "content/Well" / file) << text;
    }

    std::string build() const
    {
        const std::string folder = m_folder.string();
        const std::string command = CONTENT_BUILDER " " + folder + "/content " + folder + "/built 2>&1";
        const std::unique_ptr<FILE, decltype(&pclose)> output(popen(command.c_str(), "r"), pclose);
        std::string text;
        std::array<char, 256> part{};
        while (fgets(part.data(), part.size(), output.get()))
            text += part.data();
        return text;
    }

private:
    fs::path m_folder = fs::path(testing::TempDir()) / ("farm-" + std::to_string(getpid()));
};
}

TEST(ContentBuilder, TellsTheLineOfAWrongPicture)
{
    const struct
    {
        const char* list;
        const char* answer;
    } cases[] = {
        {"well.png 60x60 emoji 💧", "pictures.txt:1: no sheet or folder is named above"},
        {"[wells]\n\nwell.png 60x60 fountain", "pictures.txt:3: there is no shape \"fountain\""},
        {"[wells]\nwell.png 60 emoji 💧", "pictures.txt:2: \"60\" is no size such as 120x60"},
        {"[wells]\nwell.png 60x60 cell watery", "pictures.txt:2: \"watery\" is no colour, number or emoji"},
        {"[wells]\nwell.png 60x60 close go stop", "pictures.txt:2: there are more words than \"close\" takes"},
        {"[wells]\nwell.png 60x60 emoji 字", "pictures.txt:2: 字 is not one emoji"},
        {"[wells]\nwell.png 60x60 emoji 💧\n[fx]\nwell.png 60x60 emoji 🪣", "pictures.txt:4: well.png stands in"},
    };
    for (const auto& [list, answer] : cases)
    {
        const Farm farm;
        farm.write("pictures.txt", list);
        EXPECT_THAT(farm.build(), HasSubstr(answer));
    }
}

TEST(ContentBuilder, RefusesALayoutWithAnUnknownPicture)
{
    const Farm farm;
    farm.write("pictures.txt", "[wells]\nwell.png 60x60 emoji 💧");
    farm.write("layouts/well.ccbi.json", R"({ "root": { "children": [
        { "kind": "sprite", "picture": "well.png" },
        { "kind": "sprite", "picture": "wall.png" } ] } })");
    EXPECT_THAT(farm.build(), HasSubstr("well.ccbi.json:3: there is no picture \"wall.png\""));
}
