#include "Tools/ContentBuilder/Armatures.h"
#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Ground.h"
#include "Tools/ContentBuilder/Items.h"
#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Layouts.h"
#include "Tools/ContentBuilder/Packages.h"
#include "Tools/ContentBuilder/Pictures.h"
#include "Tools/ContentBuilder/SampleFarm.h"
#include "Tools/ContentBuilder/Scripts.h"
#include "Tools/ContentBuilder/Settings.h"
#include "Tools/ContentBuilder/Sounds.h"
#include "Tools/ContentBuilder/Stories.h"
#include "Tools/ContentBuilder/Texts.h"

#include <algorithm>
#include <fstream>
#include <iostream>
#include <set>
#include <sstream>
#include <vector>

namespace fs = std::filesystem;

namespace
{
using Paths = std::vector<fs::path>;

/// What a folder holds, always in the same order.
template <class Iterator = fs::directory_iterator> Paths list(const fs::path& folder)
{
    if (!fs::is_directory(folder))
        return {};
    Paths paths(Iterator(folder), {});
    std::sort(paths.begin(), paths.end());
    return paths;
}

/// The same with all that its inner folders hold.
Paths listAll(const fs::path& folder)
{
    return list<fs::recursive_directory_iterator>(folder);
}

/// The folders of all features. They lie in rooms or in each other, beside the folders that a feature consists of.
Paths findFeatures(const fs::path& folder)
{
    static const std::set<std::string> parts = {"armatures", "files",    "layouts", "scripts",
                                                "server",    "settings", "shapes"};
    Paths features;
    for (const fs::path& path : list(folder))
        if (fs::is_directory(path) && !parts.contains(path.filename()))
        {
            features.push_back(path);
            const Paths inner = findFeatures(path);
            features.insert(features.end(), inner.begin(), inner.end());
        }
    return features;
}

/// The server puts the time in place of a mark: as a number, which a content file can't say.
std::string openMarks(std::string answer)
{
    const std::string quoted = "\"{{time}}\"";
    for (size_t at = answer.find(quoted); at != answer.npos; at = answer.find(quoted, at))
        answer.replace(at, quoted.size(), "{{time}}");
    return answer;
}

/// Gathers the features' folders into what the game ships with and what its servers give.
class Build
{
public:
    /// Pictures that were drawn once are kept in `drawn`.
    Build(const fs::path& content, const fs::path& output, const fs::path& drawn)
        : m_features(findFeatures(content)), m_app(output / "app"), m_server(output / "server"),
          m_packages(m_server, output / "packages"), m_pictures(drawn)
    {
    }

    void run()
    {
        for (const fs::path& feature : m_features)
            for (const fs::path& shape : list(feature / "shapes"))
                m_pictures.addShape(shape);
        for (const fs::path& feature : m_features)
            read(feature);
        m_pictures.write(m_app);
        compileLayouts();
        // Where the game looks for a picture that an icon's address names.
        const fs::path pictures = m_app / "localItemResources" / "images";
        for (const fs::path& path : listAll(pictures))
            if (fs::is_regular_file(path))
                m_packages.addPackaged("assets/images/" + path.lexically_relative(pictures).string());
        for (const fs::path& feature : list(m_app / "scripts"))
            m_packages.addPackaged("lua_scripts/" + feature.filename().string() + ".zip");
        m_items.expect(m_knownItems);
        m_items.make(m_pictures, m_packages, m_app);
        m_stories.make(m_items, m_pictures, m_packages, m_app);
        m_texts.write(m_app, m_pictures);
        m_sounds.write(m_app);
        packSettings(m_features, m_packages, m_server);
        writeAnswers();
    }

private:
    /// A feature's folder: each name in it has one meaning.
    void read(const fs::path& feature)
    {
        for (const fs::path& path : list(feature))
        {
            const std::string name = path.filename();
            if (name == "items.json")
                m_items.read(path);
            else if (name == "known-items.json")
                m_knownItems = Json::read(path);
            else if (name == "stories.json")
                m_stories.read(path);
            else if (name == "grounds.json")
                writeGrounds(path);
            else if (name == "texts.txt")
                m_texts.read(path);
            else if (name == "sounds.txt")
                m_sounds.read(path);
            else if (name == "packaged.txt")
                readPackaged(path);
            else if (name == "player.json")
                m_farm.add(Json::read(path));
            else if (name == "pictures.txt")
                m_pictures.read(path);
            else if (name == "armatures")
                for (const fs::path& figure : list(path))
                    compileArmature(figure, m_pictures, m_app / "localItemResources");
            else if (name == "scripts")
                copy(path, m_app / "scripts");
            else if (name == "files")
                copy(path, m_app);
            else if (name == "server")
                readServer(path);
            else if (!fs::is_directory(path))
                throw ContentProblem(path.string() + ": no feature has such a file");
        }
    }

    /// Each farm's by the number that the game knows it by. One that is named by its file is fetched from the server.
    void writeGrounds(const fs::path& file)
    {
        const Json grounds = Json::read(file);
        for (const auto& [name, ground] : grounds.members())
        {
            const fs::path map = name;
            if (map.extension() != ".tmx")
            {
                const std::string id = std::to_string(ground.toId(name));
                writeGround(ground, m_pictures, m_app / "localItemResources" / id / "map.tmx");
                continue;
            }
            const fs::path folder = m_packages.makeFolder(map.parent_path().filename());
            writeGround(ground, m_pictures, folder / map.filename());
            for (const fs::path& path : list(folder))
                m_packages.addFile(map.parent_path() / path.filename(), readFile(path));
        }
    }

    /// Names of packages that the game need not fetch, since it has all that they would hold.
    void readPackaged(const fs::path& file)
    {
        std::istringstream lines(readFile(file));
        for (std::string line; std::getline(lines, line);)
            if (!line.empty() && line[0] != '#')
                m_packages.addPackaged(line);
    }

    static void copy(const fs::path& from, const fs::path& to)
    {
        for (const fs::path& path : listAll(from))
            if (fs::is_regular_file(path))
                copyFile(path, to / path.lexically_relative(from));
    }

    static void copyFile(const fs::path& from, const fs::path& to)
    {
        const std::string bytes = readFile(from);
        if (from.extension() == ".lua")
            checkScript(from, bytes);
        writeFile(to, bytes);
    }

    /// Several features may add to one answer of the server. Rules stay apart by their features' names.
    void readServer(const fs::path& folder)
    {
        const std::string feature = folder.parent_path().filename();
        for (const fs::path& path : listAll(folder))
        {
            const fs::path name = path.lexically_relative(folder);
            if (path.extension() == ".json")
                addAnswer(name, Json::read(path));
            else if (fs::is_regular_file(path))
                copyFile(path, m_server / (feature == "Common" ? "" : feature) / name);
        }
    }

    void addAnswer(const std::string& name, const Json& answer)
    {
        const auto [present, isNew] = m_answers.try_emplace(name, answer);
        if (!isNew)
            present->second.merge(answer);
    }

    void writeAnswers()
    {
        Json tables = Json::object();
        for (const auto& [key, version] : m_packages.writeTables(m_app))
            tables.set(key, version);
        addAnswer("mobilegateway.php/get_version.json",
                  Json::object({{"config_version", Json::object({{"resource", tables}})}}));
        const Json farm = m_farm.finish(m_items.getCatalogue());
        addAnswer("player.json", farm);
        shipFirstPackages(farm);
        addAnswer("items.json", m_items.getCatalogue().getRules());
        addAnswer("stories.json", m_stories.getRules());
        for (const auto& [name, answer] : m_answers)
            writeFile(m_server / name, openMarks(answer.write()));
    }

    /// What a player needs at his first start: the settings, what stands on his farm, and what he may buy.
    void shipFirstPackages(const Json& farm) const
    {
        std::set<int> items;
        if (const Json* const map = farm.find("map"))
            for (const Json& object : map->at("map").items())
                items.insert(object.at("itemid").toInt());
        const auto isForFirstFarm = [&](const fs::path& package)
        {
            // The game unpacks these kinds into their places.
            static const std::set<fs::path> kinds = {"animals", "buildings", "decorations", "trees"};
            if (package.parent_path().parent_path() != "assets" || !kinds.contains(package.parent_path().filename()))
                return false;
            const int id = std::atoi(package.filename().c_str());
            const Json* const item = m_items.getCatalogue().find(id);
            return items.contains(id) || (item && item->get("level", 0) <= farm.get("level", 0));
        };
        m_packages.ship(m_app, [&](const std::string& name)
                        { return name.starts_with("lua_scripts/lua_conf/") || isForFirstFarm(name); });
    }

    /// They may show any feature's pictures.
    void compileLayouts() const
    {
        const Layouts layouts(m_pictures);
        std::set<std::string> files; // pictures that nobody draws
        for (const fs::path& path : list(m_app / "images"))
            files.insert(path.filename());
        for (const fs::path& feature : m_features)
        {
            const fs::path folder = feature / "layouts";
            for (const fs::path& path : listAll(folder))
                if (fs::is_regular_file(path))
                {
                    const fs::path name = path.lexically_relative(folder).replace_extension();
                    const bool isBesideItems = *name.begin() == "localItemResources";
                    layouts.compile(path, isBesideItems ? m_app : m_app / "layouts", name, files);
                }
        }
    }

    const Paths m_features;
    const fs::path m_app;
    const fs::path m_server;
    Packages m_packages;
    Pictures m_pictures;
    Items m_items;
    Json m_knownItems = Json::object();
    Stories m_stories;
    SampleFarm m_farm;
    Sounds m_sounds;
    Texts m_texts;
    std::map<std::string, Json> m_answers; ///< by their files below the server's folder
};

/// Tells the build on what its result depends. A folder changes when something in it comes or goes.
void writeDependencies(const fs::path& file, const std::string& result, const fs::path& content)
{
    std::ofstream stream(file);
    stream << result << ": " << content.string();
    for (const fs::path& path : listAll(content))
        stream << " \\\n " << path.string();
    stream << '\n';
}
}

/// content-builder CONTENT OUTPUT: fills OUTPUT/app and OUTPUT/server, and leaves what was there when something is
/// wrong.
int main(int count, char** arguments)
{
    if (count != 3)
    {
        std::cerr << "usage: content-builder CONTENT OUTPUT\n";
        return 2;
    }
    try
    {
        const fs::path output = arguments[2];
        const fs::path next = output / "next";
        fs::remove_all(next);
        Build(arguments[1], next, output / "drawn").run();
        for (const char* const part : {"app", "server"})
        {
            fs::remove_all(output / part);
            fs::rename(next / part, output / part);
        }
        fs::remove_all(next);
        writeDependencies(output / "built.d", output / "built", arguments[1]);
        std::ofstream(output / "built") << "The content of the sample farm is up to date.\n";
        return 0;
    }
    catch (const std::exception& problem)
    {
        std::cerr << problem.what() << '\n';
        return 1;
    }
}
