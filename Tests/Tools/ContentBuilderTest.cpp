/*
 * Runs the content builder as a program of its own on small farms with one mistake each, and looks
 * for the message that tells file and line. A Farm is a temporary folder: a test writes sources
 * into it, build() runs the builder and returns what it printed, and the destructor clears the
 * folder away. The tests look only at this text, not at the exit status. Lines are counted from 1
 * in the messages, so the line breaks in the sources are part of what is tested.
 */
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
    // Makes both subfolders at once, because write() opens a stream and a stream creates no
    // folders.
    Farm()
    {
        fs::create_directories(m_folder / "content/Well/layouts");
        fs::create_directories(m_folder / "content/Well/shapes");
    }
    // The next Farm of this process gets the same path, so whatever stayed here would become part
    // of its sources.
    ~Farm() { fs::remove_all(m_folder); }
    // A copy would share the folder, and the first of the two to go would remove it for both.
    Farm(const Farm&) = delete;
    Farm& operator=(const Farm&) = delete;

    // The file is named relative to the feature's folder. Writing it again replaces the earlier
    // text.
    void write(const std::string& file, const std::string& text) const
    {
        // The stream is a temporary that closes at the end of this statement, so the text is on
        // disk before build() starts the program.
        std::ofstream(m_folder / "content/Well" / file) << text;
    }

    std::string build() const
    {
        const std::string folder = m_folder.string();
        // CONTENT_BUILDER is a string literal from the build, which is why it joins the " " after
        // it. 2>&1 brings errors into the same pipe as the usual output.
        const std::string command = CONTENT_BUILDER " " + folder + "/content " + folder + "/built 2>&1";
        // pclose as the deleter waits for the program to end and drops its exit status.
        const std::unique_ptr<FILE, decltype(&pclose)> output(popen(command.c_str(), "r"), pclose);
        std::string text;
        std::array<char, 256> part{};
        // fgets takes at most 255 characters at a time, so a longer line arrives in pieces that
        // are joined here.
        while (fgets(part.data(), part.size(), output.get()))
            text += part.data();
        return text;
    }

private:
    // The process id keeps test processes that run side by side apart. Within one process only one
    // Farm may live at a time.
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
        // Made inside the loop, so that each case starts without the files of the one before.
        const Farm farm;
        farm.write("pictures.txt", list);
        EXPECT_THAT(farm.build(), HasSubstr(answer));
    }
}

// The ring goes over two files: well.svg stands for 💧 and shows the bucket, whose look is 💧 again.
// The message names the line of pictures.txt that asked for the shape.
TEST(ContentBuilder, RefusesAShapeThatShowsItself)
{
    const Farm farm;
    farm.write("shapes/well.svg", "<svg data-emoji=\"💧\"><image href=\"emoji::bucket:\"/></svg>");
    farm.write("shapes/bucket.svg", "<svg><image href=\"look:60x60 emoji 💧\"/></svg>");
    farm.write("pictures.txt", "[wells]\nwell.png 60x60 well");
    EXPECT_THAT(farm.build(), HasSubstr("pictures.txt:2: \"emoji::bucket:\" shows itself"));
}

TEST(ContentBuilder, TellsTheLineOfAWrongNode)
{
    // Each node is given without its braces, which the layout below puts around it.
    const struct
    {
        const char* node;
        const char* answer;
    } cases[] = {
        {R"("kind": "sprite", "picture": "wall.png")", "there is no picture \"wall.png\""},
        {R"("kind": "sprite", "look": "wall", "size": [9, 9])", "there is no shape \"wall\""},
        {R"("position": [1, 2, 3])", "\"position\" must be a list of 2"},
        {R"("positoin": [1, 2])", "has no place for \"positoin\""},
    };
    for (const auto& [node, answer] : cases)
    {
        const Farm farm;
        farm.write("pictures.txt", "[wells]\nwell.png 60x60 emoji 💧");
        farm.write(
            "layouts/well.ccbi.json", std::string(R"({ "root": { "kind": "window", "size": [90, 90], "children": [
            { "kind": "sprite", "picture": "well.png" },
            { )") + node + " } ] } }");
        EXPECT_THAT(farm.build(), testing::AllOf(HasSubstr("well.ccbi.json:3: "), HasSubstr(answer)));
    }
}

TEST(ContentBuilder, TellsTheLineOfWhatCannotBe)
{
    const std::string field = R"({"1": {"as": "soil", "name": "Plot", "emoji": "🟫"},
        "3": {"as": "crop", "name": "Wheat", "emoji": "🌾", "time": 20, "product": 2003, "sells": 5})";
    const struct
    {
        const char* file;
        // A std::string, since most texts are joined with the field at run time.
        std::string text;
        const char* answer;
    } cases[] = {
        {"items.json", field + ",\n\"3\": {}}", "items.json:3: \"3\" stands here twice"},
        {"items.json", field + ",\n\"4\": {\"as\": \"corp\"}}", "items.json:3: nothing is made as \"corp\""},
        {"items.json", field + R"(,
            "2003": {"as": "product", "name": "Flour", "emoji": "🌾", "sells": 9}})",
         "2003 is taken already in"},
        {"items.json", field + R"(,
            "10": {"as": "old machine", "name": "Mill", "emoji": "🌾", "raw_material": [[7]]}})",
         "there is no item 7"},
        {"items.json", field + R"(, "10": {"as": "product", "name": "Flour", "emoji": "🌾", "sells": "9"}})",
         "items.json:2: \"sells\" must be a whole number"},
        {"items.json", field + R"(, "10": {"as": "machine", "name": "Mill", "emoji": "🌾"}})",
         "items.json:2: \"raw_material\" is missing"},
        {"layouts/well.json", "{}", "well.json: a layout is called"},
        {"known-items.json", R"({"trees": [3]})", "the game knows item 3 as one of the type \"trees\""},
        {"player.json", R"({"map": {"map": [
            {"itemid": 1, "x": 0, "y": 0},
            {"itemid": 3, "x": 3, "y": 0}]}})",
         "player.json:3: this stands on what "},
        {"player.json", R"({"size_x": 8, "size_y": 8, "map": {"map": [{"itemid": 1, "x": 6, "y": 0}]}})", "outside"},
        {"player.json", R"({"map": {"map": [{"itemid": 9, "x": 0, "y": 0}]}})", "there is no item 9"},
        {"stories.json", R"({"101": {"title": "Wheat", "emoji": "🌾", "tasks": [], "next": [102]}})", "no story 102"},
        {"stories.json", R"({"first": {}})", "stories.json:1: \"first\" is no item's or story's number"},
        {"grounds.json", R"({"1": {"size": [9, 9], "plan": ["a"], "pieces": {
            "a": "medow"}}})",
         "grounds.json:2: there is no shape \"medow\""},
        {"texts.txt", "well = Well\nwell = A well\n", "texts.txt:2: well is given already in"},
        {"sounds.txt", "splash.mp3 = bell H5/100\n", "sounds.txt:1: \"H5\" is no note"},
    };
    for (const auto& [file, text, answer] : cases)
    {
        const Farm farm;
        // Gives the other files the items 1 and 3 to refer to. Where the case is about items.json
        // itself, the next write replaces this one.
        farm.write("items.json", field + "}");
        farm.write(file, text);
        EXPECT_THAT(farm.build(), HasSubstr(answer)) << text;
    }
}
