/*
 * Draws the pictures and compiles the layouts that the game loads for an item, with one make
 * method for each kind of item. Such a method typically opens a Package, which is a folder named
 * after the item, queues frames, writes them as a sheet, compiles layouts that show them, and
 * packs the folder last. Writing a sheet empties the queue, so a frame has to be added before the
 * sheet it belongs to. Machines and the parts beside them use the same names for frames and nodes,
 * which the shared helpers for goods, baskets and trays keep alike. Looks are short texts that
 * Pictures draws, and a "$" in them gives way to the item's emoji.
 */
#include "Tools/ContentBuilder/ItemFiles.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Layouts.h"
#include "Tools/ContentBuilder/Packages.h"
#include "Tools/ContentBuilder/ShapePen.h"

#include <algorithm>
#include <set>

namespace fs = std::filesystem;

namespace
{
constexpr int goodsSize = 30;  ///< of what lies in a machine's inputs and trays
constexpr int basketSize = 34; ///< of what holds a machine's materials
constexpr int trayWidth = 56;
constexpr int trayHeight = 38;
constexpr const char* trayLook = "bench";
// Places are numbered from 0. Layouts and skeletons both add them from the last to the first, so
// that number 0 ends up on top.
constexpr int trayPlaces = 3;

// Puts the size in front of a look, as Pictures expects it: 30, 20 and "cloud" give "30x20 cloud".
std::string sized(int width, int height, const std::string& look)
{
    return std::to_string(width) + "x" + std::to_string(height) + " " + look;
}

Json point(double x, double y)
{
    return Json::list({x, y});
}

/// Where goods lie on a bench, from its middle. The first place is in front.
engine::Point placeOnTray(int place)
{
    constexpr float step = 12;
    // Place 1 is in the middle at (0, 9). Place 0 lies at (-12, 9 - 12 * tileSlope) and place 2 at
    // (12, 9 + 12 * tileSlope), so the row runs along the edge of a tile.
    return engine::Point(1, tileSlope) * (step * static_cast<float>(place - 1)) + engine::Point(0, 9);
}

// The usual look, for Package::look to complete. Animals stand there as they are, and any other
// machine is a house with a sign.
const char* machineLook(const ItemSource& item)
{
    return item.record.at("type").toText() == "animals" ? "thing $" : "house orange paper $";
}

/// The nodes on which products appear on a bench. Those in front are drawn last.
Json makeTrayPlaces(double x, double y)
{
    Json places = Json::list();
    for (int place = trayPlaces - 1; place >= 0; --place)
    {
        const engine::Point middle = placeOnTray(place);
        // x and y are the middle of the bench, but these nodes have no anchor and are placed by
        // their corner, so half the size of the goods is taken off. Place 1 thus begins at x - 15,
        // y - 6.
        places.add(Json::object({{"member", "output" + std::to_string(place) + "Area"},
                                 {"size", point(goodsSize, goodsSize)},
                                 {"position", point(x + middle.x - goodsSize / 2., y + middle.y - goodsSize / 2.)}}));
    }
    return places;
}

/// As "maker.json" has it.
std::string pointText(int x, int y)
{
    return std::to_string(x) + "," + std::to_string(y);
}

// The duration is in seconds. "loop" and "auto" are written only when they are true, and "auto"
// depends on the name alone: "idle" gets it, while the "idle1" to "idle5" of a tree don't.
Json sequence(const std::string& name, double duration, bool isLoop = false)
{
    Json sequence = Json::object({{"name", name}, {"duration", duration}});
    if (isLoop)
        sequence.set("loop", true);
    if (name == "idle")
        sequence.set("auto", true);
    return sequence;
}

/// What a thing on the farm does when it is tapped, lifted, set down and finished.
Json usualSequences(double prepareSeconds = 0.2)
{
    // These are only names and lengths. What moves is up to the keys of the nodes, and a sequence
    // without keys, such as "move_up" with the usual ones, just takes its time.
    return Json::list({sequence("idle", 1, true), sequence("saodong1", 0.5), sequence("move_up", 0.2),
                       sequence("move_down", 0.2), sequence("upgrade", 0.6), sequence("prepare", prepareSeconds)});
}

/// Sways, so that the player sees the tap.
Json sway()
{
    // Pairs of a time and a scale. Width and height change in opposite directions, first flat and
    // wide, then narrow and tall, and the last key returns to 1, 1 so that the thing keeps its
    // size afterwards.
    return Json::object(
        {{"scale", Json::list({Json::list({0.0, point(1, 1)}), Json::list({0.15, point(1.06, 0.94)}),
                               Json::list({0.3, point(0.97, 1.03)}), Json::list({0.5, point(1, 1)})})}});
}

Json usualKeys()
{
    // Callers add their own keys to these or replace them. The names have to be those of sequences
    // in the same layout.
    return Json::object({{"saodong1", sway()}, {"upgrade", sway()}, {"move_down", sway()}});
}

Json keyOfPicture(const std::string& picture)
{
    // A single key at time 0 switches the picture as the sequence begins and leaves it so. Callers
    // may add other properties to the result, such as a scale.
    return Json::object({{"picture", Json::list({Json::list({0.0, picture})})}});
}
}

/// The package of one item: a folder named after it.
class ItemFiles::Package
{
public:
    // Sizes follow from the tiles that the item covers: 2 by 1 tiles make 3 * tileWidth by 3 *
    // tileHeight. A missing size counts as 1. What rises above the ground adds twice "offset_y" to
    // the height. The item and the files are kept by reference, so both have to outlive the
    // package.
    Package(const ItemFiles& files, const ItemSource& item)
        : id(std::to_string(item.id)),
          groundHeight(tileHeight * (item.record.get("size_x", 1) + item.record.get("size_y", 1))),
          width(tileWidth * (item.record.get("size_x", 1) + item.record.get("size_y", 1))),
          height(groundHeight + 2 * item.record.get("offset_y", 0)), m_files(files), m_item(item),
          m_folder(files.m_packages.makeFolder(id))
    {
    }

    /// The same object in another look, which lies in a package beside its own.
    Package(const Package& plain, const std::string& theme)
        : id(plain.id + "_" + theme), groundHeight(plain.groundHeight), width(plain.width), height(plain.height),
          m_files(plain.m_files), m_item(plain.m_item), m_folder(plain.m_files.m_packages.makeFolder(id)),
          m_isTheme(true), m_names(plain.m_names)
    {
    }

    /// A picture of its own, as large as the object.
    void addPicture(const std::string& name, const std::string& look) const
    {
        // Written into the folder at once as a file of its own, outside any sheet. The position of
        // the entry goes along for error messages.
        m_files.m_pictures.writePicture(m_folder / name, sized(width, height, look), m_item.entry.where());
    }
    void addPicture(const std::string& name, int pictureWidth, int pictureHeight, const std::string& look) const
    {
        m_files.m_pictures.writePicture(m_folder / name, sized(pictureWidth, pictureHeight, look),
                                        m_item.entry.where());
    }

    /// One of the frames that the next sheet takes.
    void addFrame(const std::string& name, int frameWidth, int frameHeight, const std::string& look)
    {
        // Only a description is kept here. The drawing happens when the sheet is written.
        m_frames.push_back({name, sized(frameWidth, frameHeight, look), m_item.entry.where()});
        m_names.insert(name);
    }
    void addFrame(const std::string& name, const std::string& look) { addFrame(name, width, height, look); }

    void writeSheet(const std::string& name)
    {
        m_files.m_pictures.writeSheet(m_folder / (name + ".plist"), m_frames);
        // The next sheet starts empty. m_names isn't cleared, so a layout can show frames from all
        // sheets of the package, as that of a gem tree may after its second one.
        m_frames.clear();
    }

    void writeLayout(const std::string& name, const Json& children, const Json& sequences) const
    {
        // The root is as large as the object and anchored in its middle, while the children count
        // their positions from its lower left corner. The names passed below are those of the
        // frames added up to this call.
        const Json root =
            Json::object({{"size", point(width, height)}, {"anchor", point(0.5, 0.5)}, {"children", children}});
        Layouts(m_files.m_pictures)
            .compile(Json::object({{"root", root}, {"sequences", sequences}}), m_folder, name + ".ccbi", m_names);
    }

    /// The layout of a tree: a sequence for each stage, from "idle1" on, and further ones that only sway. The looks of
    /// trees begin with the sprout, 1.
    void writeStages(int firstLook, const std::vector<std::string>& swaying)
    {
        Json sequences = Json::list();
        Json keys = Json::object();
        for (int stage = 1; stage <= treeStages; ++stage)
        {
            const std::string number = std::to_string(stage);
            const std::string picture = id + "_" + number + ".png";
            // With a first look of 2, the stages 1 to 5 show the looks 2 to 6. Names of pictures
            // and sequences count the stages, not the looks.
            addFrame(picture, look("tree $") + " " + std::to_string(firstLook + stage - 1));
            keys.set("idle" + number, keyOfPicture(picture));
            sequences.add(sequence("idle" + number, 1, true));
        }
        for (const std::string& name : swaying)
        {
            keys.set(name, sway());
            sequences.add(sequence(name, 0.6));
        }
        writeSheet(id);
        // One sprite serves all stages, since the sequences swap its picture. It is anchored at
        // the middle of its lower edge, so that the foot of the tree stays in place while the
        // crown sways.
        writeLayout(id,
                    Json::list({Json::object({{"kind", "sprite"},
                                              {"picture", id + "_1.png"},
                                              {"anchor", point(0.5, 0)},
                                              {"position", point(width / 2.0, 0)},
                                              {"keys", keys}})}),
                    sequences);
    }

    /// What a growing decoration gets with each stage, in nodes that the game knows by their number.
    Json makeParts(const Json& looks)
    {
        constexpr int stageRoot = 1;
        Json parts = Json::list();
        for (const Json& part : looks.items())
        {
            // The parts so far plus one, so the first part has number 1, the picture "_stage1" and
            // tag 1. Its tag may equal that of the node around it, because they sit on different
            // levels. The frames are only queued here, so the sheet has to be written afterwards.
            const int number = static_cast<int>(parts.items().size()) + 1;
            const std::string picture = id + "_stage" + std::to_string(number) + ".png";
            addFrame(picture, part.toText());
            parts.add(
                Json::object({{"kind", "sprite"}, {"tag", number}, {"picture", picture}, {"position", middle()}}));
        }
        return Json::object({{"tag", stageRoot}, {"children", parts}});
    }

    void writeText(const std::string& name, const std::string& text) const { writeFile(m_folder / name, text); }

    /// Puffs over the roof of an older machine while it works. The first picture is for all other times.
    void addSmoke(Json& parts, Json& animations)
    {
        constexpr int size = 30;
        addFrame(id + "_1_1.png", size, size, "area white 0 0");
        addFrame(id + "_1_2.png", size, size, "emoji ☁️ 60");
        addFrame(id + "_1_3.png", size, size, "emoji ☁️ 80");
        addFrame(id + "_1_4.png", size, size, "emoji ☁️ 100");
        // The puff is centred a quarter of the way across. Its lower edge is 30 / 3 = 10 below the
        // top of the machine's picture, so 20 of its 30 pixels rise above it.
        parts.add(Json::list({1, 1, pointText(width / 4 - size / 2, height - size / 3), "true", 0}));
        // Begins with picture 2, so the first one stays out of the puffing.
        const Json puffs = Json::object({{"counter", 1}, {"image_index", "2,4"}});
        animations.add(Json::list({1, 0, 1, 1, Json::list({Json::list({puffs}), 1, 0, "0.3", 0, -1, 0, 0})}));
    }

    /// The look that the entry gives, or else the usual one. "$" stands for the item's emoji.
    std::string look(const std::string& usual) const
    {
        std::string look = m_item.entry.get("look", usual.c_str());
        const size_t mark = look.find('$');
        // Only the first "$" is replaced, and a look without one is used as it stands: "thing $"
        // becomes "thing 🌳" for a tree. The emoji is looked up by the package's id, which for a
        // theme includes the theme's name, so themes give their looks in full.
        return mark == look.npos ? look : look.replace(mark, 1, m_files.m_findEmoji(id));
    }

    /// The place of the sign that tells what it makes, from the lower left corner.
    engine::Point sign(const std::string& usual) const
    {
        const engine::Point place = findSign(look(usual), width, height);
        // findSign measures from the top and layouts from the bottom: in a picture 200 high, a
        // sign at 60 from the top lies at 140 here.
        return {place.x, static_cast<float>(height) - place.y};
    }

    /// What stands there until the player has brought all materials.
    std::string unfinishedLook() const { return width > 100 ? "site" : "thing 🚧"; }

    /// The middle of the picture, where most children of its layout lie.
    Json middle() const { return point(width / 2.0, height / 2.0); }

    // Called last, when the folder holds all pictures, sheets, layouts and texts of the package.
    void pack() const
    {
        // The game looks for sprinklers among the buildings.
        const bool isSprinkler = m_item.record.at("kind").toText() == "sprinkler";
        const std::string type = isSprinkler ? "buildings" : m_item.record.at("type").toText();
        const std::string name = "assets/" + type + "/" + id + ".zip";
        if (m_isTheme)
            m_files.m_packages.addFilesOf(name, m_folder);
        else
            m_files.m_packages.addFolder(name, m_folder);
    }

    static constexpr int treeStages = 5;

    // These come before m_folder on purpose: members are initialised in the order of their
    // declaration, and the folder is named after the id. In the same way the height needs
    // groundHeight first.
    const std::string id;
    // The height of the diamond of tiles alone. Baskets, trays and animals are placed by shares of
    // it, so a tall roof doesn't push them up.
    const int groundHeight;
    const int width;
    const int height;

private:
    const ItemFiles& m_files;
    const ItemSource& m_item;
    const fs::path m_folder;
    const bool m_isTheme = false;
    std::vector<Picture> m_frames;
    std::set<std::string> m_names; ///< of all frames so far
};

ItemFiles::ItemFiles(const Pictures& pictures, Packages& packages, fs::path app,
                     std::function<std::string(const Json& id)> findEmoji)
    : m_pictures(pictures), m_packages(packages), m_app(std::move(app)), m_findEmoji(std::move(findEmoji))
{
}

void ItemFiles::makeIcon(const ItemSource& item) const
{
    // Buildings and machines are shown as they stand on the farm.
    const std::string name = std::to_string(item.id) + ".png";
    const std::string type = item.record.at("type").toText();
    const std::string emoji = "emoji " + m_findEmoji(item.id);
    // An "icon" in the entry comes first. Without one, machines and buildings take their "look",
    // and other items show their emoji even if they have a "look".
    const std::string usual = type == "gear" || type == "buildings" ? item.entry.get("look", emoji.c_str()) : emoji;
    m_pictures.writePicture(m_app / "localItemResources" / name, "96x96 " + item.entry.get("icon", usual.c_str()),
                            item.entry.where());
    // The picture went straight into the app's own folder, so no archive is made. Only its name is
    // passed on, under "icon/".
    m_packages.addPackaged("icon/" + name);
}

/// Every crop stands on it, so it ships with the game.
void ItemFiles::makeSoil(const ItemSource& item) const
{
    const std::string id = std::to_string(item.id);
    // The type of the list is deduced from the first pair, which is why only that one is spelled
    // out. The names are fixed and have no item number in them, since the folder carries it.
    for (const auto& [name, look] :
         {std::pair("soil_1.png", "plot soil"), {"soil_2.png", "plot #6f4526"}, {"water_1.png", "plot water"}})
        m_pictures.writePicture(m_app / "localItemResources" / id / name, std::string("120x56 ") + look,
                                item.entry.where());
    m_packages.addPackaged("assets/soil/" + id + ".zip");
}

// The picture is at least half as high as it is wide, so that a flat thing has room for its emoji:
// 200 by 60 becomes 200 by 100.
void ItemFiles::makePicture(const ItemSource& item) const
{
    const Package package(*this, item);
    package.addPicture(package.id + ".png", package.width, std::max(package.height, package.width / 2),
                       package.look("thing $"));
    package.pack();
}

void ItemFiles::makeCrop(const ItemSource& item) const
{
    const Package package(*this, item);
    // Crops count their stages from 0, so these are 0 to 5 in the names and in the looks alike.
    // Trees count from 1. The product's picture shows the emoji of the crop itself and is only
    // named after the product.
    constexpr int stages = 6;
    for (int stage = 0; stage < stages; ++stage)
        package.addPicture(package.id + "_" + std::to_string(stage) + ".png",
                           package.look("crop $") + " " + std::to_string(stage));
    package.addPicture(item.entry.at("product").toText() + ".png", 60, 60, "emoji " + m_findEmoji(item.id));
    package.pack();
}

void ItemFiles::makeTree(const ItemSource& item) const
{
    const Package package(*this, item);
    // Stages 1 to 6, where 1 is the sprout. Each is a file of its own with just its number for a
    // name, so there is neither a sheet nor a layout.
    constexpr int stages = 6;
    for (int stage = 1; stage <= stages; ++stage)
        package.addPicture(std::to_string(stage) + ".png", package.look("tree $") + " " + std::to_string(stage));
    package.addPicture(item.entry.at("product").toText() + ".png", 60, 60, "emoji " + m_findEmoji(item.id));
    package.pack();
}

void ItemFiles::makeWoodTree(const ItemSource& item) const
{
    Package package(*this, item);
    constexpr int stages = 5;
    Json sequences = Json::list();
    Json keys = Json::object();
    for (int stage = 1; stage <= stages; ++stage)
    {
        const std::string name = std::to_string(stage);
        // The sizes are 0.4, 0.55, 0.7, 0.85 and 1. From stage 2 on the pictures are alike and
        // drawn at full size, and the layout scales them down. Stage 1 is a seedling at 0.4.
        const double size = 0.4 + 0.6 * (stage - 1) / (stages - 1);
        package.addFrame(package.id + "_" + name + ".png", stage == 1 ? "thing 🌱" : package.look("thing $"));
        Json key = keyOfPicture(package.id + "_" + name + ".png");
        // Every stage sets both its picture and its scale, so the game may go from any stage to
        // any other without keeping the size of the one before.
        key.set("scale", Json::list({Json::list({0.0, point(size, size)})}));
        keys.set(name, key);
        sequences.add(sequence(name, 1, true));
    }
    for (const char* const cut : {"cut", "cut_super"})
    {
        keys.set(cut, sway());
        sequences.add(sequence(cut, 0.6));
    }
    // The trunk turns by 80 degrees in 0.6 seconds around its foot, where the sprite is anchored.
    // No key turns it back, so the tree ends up lying down.
    for (const char* const fall : {"fall", "fall_super"})
    {
        keys.set(fall, Json::object({{"rotation", Json::list({Json::list({0.0, 0}), Json::list({0.6, 80})})}}));
        sequences.add(sequence(fall, 0.6));
    }
    package.writeSheet(package.id);
    package.writeLayout(package.id,
                        Json::list({Json::object({{"kind", "sprite"},
                                                  {"picture", package.id + "_5.png"},
                                                  {"anchor", point(0.5, 0)},
                                                  {"position", point(package.width / 2.0, 0)},
                                                  {"keys", keys}})}),
                        sequences);
    // Wood is an item of its own, so its emoji is looked up by the product. The other trees show
    // their own emoji for what they bear.
    const Json& product = item.entry.at("product");
    package.addPicture(product.toText() + ".png", 60, 60, "emoji " + m_findEmoji(product));
    package.pack();
}

void ItemFiles::makeRareTree(const ItemSource& item) const
{
    // Grows through the looks 1 to 5, from the sprout on, and has no further sequences that sway.
    // writeStages leaves the sheet and the layout finished, so only the product's picture is added
    // after it.
    Package package(*this, item);
    package.writeStages(1, {});
    package.addPicture(item.entry.at("product").toText() + ".png", 60, 60, "emoji " + m_findEmoji(item.id));
    package.pack();
}

void ItemFiles::makeFriendTree(const ItemSource& item) const
{
    Package package(*this, item);
    std::vector<std::string> upgrades{"upgrade"};
    // Gives "upgrade0_1", "upgrade1_2", "upgrade2_3" and "upgrade3_4", one for each step between
    // two of the five stages, besides the plain "upgrade". The tree starts at look 2, so it is
    // never seen as a sprout.
    for (int level = 1; level < Package::treeStages; ++level)
        upgrades.push_back("upgrade" + std::to_string(level - 1) + "_" + std::to_string(level));
    package.writeStages(2, upgrades);
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
}

/// The game looks for the picture of each stage by its number, and scripts play "stage1" to "stage3".
void ItemFiles::makeSurpriseTree(const ItemSource& item) const
{
    constexpr int stages = 3;
    // Stages 1 to 3 thus show the looks 3 to 5.
    constexpr int firstLook = 3; // the last one bears fruit
    Package package(*this, item);
    Json children = Json::list();
    Json sequences = Json::list();
    for (int stage = 1; stage <= stages; ++stage)
    {
        const std::string picture = package.id + "_" + std::to_string(stage) + ".png";
        package.addFrame(picture, package.look("tree $") + " " + std::to_string(firstLook + stage - 1));
        sequences.add(sequence("stage" + std::to_string(stage), 1, true));
        Json keys = Json::object();
        // Each sprite has a key in all three sequences, because a sequence must hide the other
        // stages as well as show its own. The sprite of stage 2 is hidden by "stage1", shown by
        // "stage2" and hidden by "stage3".
        for (int each = 1; each <= stages; ++each)
            keys.set("stage" + std::to_string(each),
                     Json::object({{"visible", Json::list({Json::list({0.0, each == stage})})}}));
        // Here every stage is a node of its own, with the stage as its tag. Before any sequence
        // has played, only the first is visible.
        children.add(Json::object({{"kind", "sprite"},
                                   {"tag", stage},
                                   {"picture", picture},
                                   {"position", package.middle()},
                                   {"visible", stage == 1},
                                   {"keys", keys}}));
    }
    package.writeSheet(package.id);
    package.writeLayout(package.id, children, sequences);
    package.pack();
}

/// A tree that is ripe or grows, and a bubble that tells how long.
void ItemFiles::makeGemTree(const ItemSource& item) const
{
    constexpr int bubbleTag = 7;
    // Two sheets are written: "texture" with the ripe tree alone, as "_1", and one named after the
    // item with what the layout shows. The ripe look is queued twice, because the first sheet
    // empties the queue.
    Package package(*this, item);
    const std::string id = package.id;
    const std::string ripe = id + "_ripe.png";
    const std::string growing = id + "_growing.png";
    const std::string bubble = id + "_bubble.png";
    package.addFrame(id + "_1.png", package.look("tree $") + " 5");
    package.writeSheet("texture");
    package.addFrame(ripe, package.look("tree $") + " 5");
    package.addFrame(growing, package.look("tree $") + " 4");
    package.addFrame(bubble, 230, 110, "tip");
    package.writeSheet(id);

    Json keys = usualKeys();
    Json ripeKeys = keyOfPicture(ripe);
    // Adds the swaying to the key that swaps the picture, so the tree moves at the moment it turns
    // ripe.
    ripeKeys.set("scale", sway().at("scale"));
    keys.set("start", ripeKeys);
    // "prepare" goes back to the growing tree, which is also what the layout shows at first. It
    // takes a second here instead of the usual 0.2.
    keys.set("prepare", keyOfPicture(growing));
    Json sequences = usualSequences(1);
    sequences.add(sequence("start", 3));
    package.writeLayout(
        id,
        Json::list(
            {Json::object({{"kind", "sprite"}, {"picture", growing}, {"position", package.middle()}, {"keys", keys}}),
             Json::object({{"kind", "sprite"},
                           {"picture", bubble},
                           {"tag", bubbleTag},
                           {"visible", false},
                           {"anchor", point(0.5, 0)},
                           {"position", point(package.width / 2.0, package.height)}})}),
        sequences);
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
}

void ItemFiles::makeOldMachine(const ItemSource& item) const
{
    Package package(*this, item);
    const std::string id = package.id;
    package.addFrame(id + "_base.png", item.entry.get("empty", package.look(machineLook(item)).c_str()));
    // Both lists are filled by addFlock or addSmoke and go into "maker.json". With an "empty"
    // look, the base is the bare place and the animals are drawn on it one by one. Otherwise the
    // base shows the whole machine, and only gear smokes.
    Json parts = Json::list();
    Json animations = Json::list();
    if (item.entry.has("empty"))
        addFlock(item, package, parts, animations);
    else if (item.record.at("type").toText() == "gear")
        package.addSmoke(parts, animations);

    // Baskets for the materials stand on the left, the products on the right.
    const Json inputs = addBaskets(item, package);
    addTray(item, package);
    const int right = package.width - goodsSize;
    // A hint is 60 wide, twice the size of the goods. Beginning at the width less 60, it ends
    // exactly at the right edge.
    const std::string hint = pointText(right - goodsSize, 2);
    Json maker =
        Json::object({{"machine_inputs", inputs}, {"machine_parts", parts}, {"machine_animation", animations}});
    // Without products addTray has added no frames, so the outputs that would name them are left
    // out too. The three points go left by 16 and down by 6 each time, which lines the goods up
    // along the edge of a tile.
    if (item.record.has("product"))
        maker.set("machine_outputs",
                  Json::list({3, "1.png", "1.png", "1.png", pointText(right, 10), pointText(right - 16, 4),
                              pointText(right - 32, -2), hint, hint, hint, 1, 2, 3}));
    package.writeSheet("texture");
    package.writeText("maker.json", maker.write());
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
    // The still picture has its own folder and archive, so it can follow after this package is
    // packed.
    makeNeighborPicture(item, package);
}

/// The animals that come one by one into an empty place. They peck while they work, and now and then when they don't.
void ItemFiles::addFlock(const ItemSource& item, Package& package, Json& parts, Json& animations) const
{
    constexpr int size = 38;
    // In percent of the ground, those behind first.
    constexpr struct
    {
        int x;
        int y;
    } places[] = {{50, 60}, {70, 46}, {30, 46}, {42, 27}, {60, 27}};
    const Json pecking = Json::list({Json::object({{"counter", 1}, {"image_index", "2,2"}}),
                                     Json::object({{"counter", 1}, {"image_index", "1,1"}})});
    const std::string emoji = "emoji " + m_findEmoji(item.entry.at("animal"));
    // There are five places, so an entry with eight animals still shows five. Those farther back
    // are filled first, since they are drawn first.
    const int count = std::min(item.entry.at("max_animals").toInt(), static_cast<int>(std::size(places)));
    for (int animal = 1; animal <= count; ++animal)
    {
        const auto [x, y] = places[animal - 1];
        const std::string name = package.id + "_" + std::to_string(animal) + "_";
        package.addFrame(name + "1.png", size, size, emoji);
        package.addFrame(name + "2.png", size, size, emoji + " 88");
        // x is the middle of the animal and y its lower edge. With a width of 200 and 50 percent
        // it begins at 100 - 19 = 81. The multiplication comes before the division, because the
        // numbers are whole and 50 / 100 alone would be 0.
        parts.add(Json::list(
            {animal, 1, pointText(package.width * x / 100 - size / 2, package.groundHeight * y / 100), "false", 0}));
        const auto addPecking = [&](bool isRandom, int start, int rounds)
        {
            animations.add(Json::list(
                {animal, isRandom ? 1 : 0, animal, 1, Json::list({pecking, animal, start, "0.3", 1, rounds, 0, 0})}));
        };
        // The start goes from 0 for the first animal to 4 for the fifth, so that they don't peck
        // in step. The random row below starts at 0 for all of them and has one round.
        addPecking(false, animal - 1, -1);
        addPecking(true, 0, 1);
    }
}

/// The frames in which an older machine shows its materials. Gives what "maker.json" says of each basket.
Json ItemFiles::addBaskets(const ItemSource& item, Package& package) const
{
    Json inputs = Json::list();
    // A machine may need no materials. The pointer is then null, the loop doesn't run, and the
    // list stays empty.
    const Json* const materials = item.record.find("raw_material");
    for (int box = 1; materials && box <= static_cast<int>(materials->items().size()); ++box)
    {
        const Json& group = materials->items()[static_cast<size_t>(box) - 1];
        // A basket takes either one material or any of several. One alone is wrapped in a list, so
        // that the rest can treat both alike.
        const std::vector<Json> offered = group.isList() ? group.items() : std::vector<Json>{group};
        const std::string name = package.id + "_input_" + std::to_string(box) + "_";
        // Baskets are 34 wide but only 30 apart, so neighbours overlap by 4.
        const int x = (box - 1) * goodsSize;
        package.addFrame(name + "input.png", basketSize, basketSize, "emoji 🧺");
        package.addFrame(name + "input-hint.png", basketSize, basketSize, "disc white + emoji 🧺");
        package.addFrame(name + "inputGear.png", goodsSize, goodsSize, "round paper wood ⚙️");
        package.addFrame(name + "inputGearHint.png", goodsSize, goodsSize, "round white wood ⚙️");
        // Three frames for each material that the basket can take, all with the same picture at
        // half the size of the basket. Their names count box, material and level from 1: the
        // second material at level 3 in the first basket is "_input_1_2_3.png".
        for (size_t number = 1; number <= offered.size(); ++number)
            for (int level = 1; level <= 3; ++level)
                package.addFrame(name + std::to_string(number) + "_" + std::to_string(level) + ".png", basketSize / 2,
                                 basketSize / 2, "emoji " + m_findEmoji(offered[number - 1]));
        Json input = Json::list({box, 1, static_cast<int>(offered.size()), 0, pointText(x, 4), pointText(x + 1, 18),
                                 pointText(x + 8, 22), pointText(x + 16, 18), 2});
        // Only a basket with a choice gets these, which makes its row 12 values long instead of 9.
        // The first point is 30 + 14 = 44 up, clear of the basket, which ends at 4 + 34 = 38.
        if (offered.size() > 1)
        {
            input.add(pointText(x, goodsSize + 14));
            input.add(pointText(x + 5, goodsSize + 18));
            input.add("0");
        }
        inputs.add(input);
    }
    return inputs;
}

/// The frames in which an older machine shows its products, and what flies to the barn.
void ItemFiles::addTray(const ItemSource& item, Package& package) const
{
    const Json* const products = item.record.find("product");
    // Buildings come here as well, whether they make something or not, so having no products is no
    // error.
    if (!products)
        return;
    for (size_t number = 1; number <= products->items().size(); ++number)
    {
        const std::string emoji = "emoji " + m_findEmoji(products->items()[number - 1]);
        package.addFrame(package.id + "_output_1_" + std::to_string(number) + "_1.png", goodsSize, goodsSize, emoji);
        // The same emoji is needed three times: small on the tray under the product's position in
        // the list, at 60 by 60 in the sheet under its item number, and as a file of its own.
        const std::string picture = products->items()[number - 1].toText() + ".png";
        package.addFrame(package.id + "_output_" + picture, 60, 60, emoji);
        package.addPicture(picture, 60, 60, emoji);
    }
    // Hints are numbered from 1 to 3 whatever the number of products, since "maker.json" has three
    // outputs in any case.
    for (int count = 1; count <= 3; ++count)
        package.addFrame(package.id + "_output_1_" + std::to_string(count) + "-hint.png", goodsSize * 2, goodsSize,
                         "area white 12 50");
}

/// On visits, machines and animals are still pictures.
void ItemFiles::makeNeighborPicture(const ItemSource& item, const Package& package) const
{
    const std::string name = package.id + "_neighbor";
    // Pictures are drawn into files, while the archive takes bytes. The picture is therefore
    // written to a folder of its own and read back.
    const fs::path picture = m_packages.makeFolder(name) / (name + ".png");
    m_pictures.writePicture(picture, sized(package.width, package.height, package.look(machineLook(item))),
                            item.entry.where());
    m_packages.addArchive("assets/" + item.record.at("type").toText() + "/" + name + ".zip", name + ".png",
                          readFile(picture));
}

/// Materials, products and the chosen recipe of a newer machine appear on nodes with fixed names, and buttons of the
/// same size take taps.
Json ItemFiles::makePlaces(const ItemSource& item, const Package& package)
{
    const std::string& id = package.id;
    Json buttons = Json::list();
    Json areas = Json::list();
    // Adds a button and the node for the goods at the same position, named alike: "input0" gives
    // "input0ItemImage" and "input0Area". The position is copied for the button and then moved
    // into the node, so the button has to come first.
    const auto add = [&](const std::string& place, const char* selector, const std::string& picture, Json position)
    {
        buttons.add(Json::object({{"kind", "menuItem"},
                                  {"member", place + "ItemImage"},
                                  {"selector", selector},
                                  {"picture", id + picture},
                                  {"position", position}}));
        areas.add(Json::object({{"member", place + "Area"}, {"position", std::move(position)}}));
    };
    const double front = package.groundHeight * 0.3;
    const int inputs = static_cast<int>(item.record.at("raw_material").items().size());
    constexpr const char* inputSelectors[] = {"onInput0Clicked", "onInput1Clicked", "onInput2Clicked"};
    // Checked before the loop, which would otherwise read past the end of inputSelectors. The
    // number of inputs may be anything up to three.
    if (inputs > 3)
        item.record.at("raw_material").fail("a machine has three inputs at most");
    // Each basket stands 26 to the right of the one before and 6 lower. With a width of 200 they
    // are at 32, 58 and 84.
    for (int input = 0; input < inputs; ++input)
        add("input" + std::to_string(input), inputSelectors[input], "_place.png",
            point(package.width * 0.16 + input * (goodsSize - 4), front - input * 6));
    // The icon of the chosen product is as wide as the node around it.
    const engine::Point sign = package.sign(machineLook(item));
    const Json choice = point(sign.x, sign.y);
    // Not made with "add", because the node for the icon needs a sized node around it.
    buttons.add(Json::object({{"kind", "menuItem"},
                              {"member", "optionItemImage"},
                              {"selector", "onOptionClicked"},
                              {"picture", id + "_choice.png"},
                              {"position", choice}}));
    // The outer node is 26 by 26 and centred on the sign. The inner one lies at 13, 13, which is
    // its middle.
    areas.add(Json::object(
        {{"size", point(goodsSize - 4, goodsSize - 4)},
         {"anchor", point(0.5, 0.5)},
         {"position", choice},
         {"children", Json::list({Json::object({{"member", "optionArea"},
                                                {"position", point(goodsSize / 2.0 - 2, goodsSize / 2.0 - 2)}})})}}));
    areas.add(Json::object({{"member", "subAnimationArea"}, {"position", package.middle()}}));

    const double trayX = package.width * 0.74;
    buttons.add(Json::object({{"kind", "menuItem"},
                              {"member", "outputItemImage"},
                              {"selector", "onOutputClicked"},
                              {"picture", id + "_tray.png"},
                              {"position", point(trayX, front)}}));
    // The three places on the bench share the one button above, so a tap anywhere on the tray
    // collects.
    areas.merge(makeTrayPlaces(trayX, front));
    // The menu with the pictures of baskets and tray comes before the nodes, so that the goods are
    // drawn on top of it.
    Json places = Json::list({Json::object({{"kind", "menu"}, {"children", buttons}})});
    places.merge(areas);
    return places;
}

void ItemFiles::makeMachine(const ItemSource& item) const
{
    Package package(*this, item);
    const std::string id = package.id;
    package.addFrame(id + "_body.png", package.look(machineLook(item)));
    package.addFrame(id + "_place.png", basketSize, basketSize, "emoji 🧺");
    package.addFrame(id + "_tray.png", trayWidth, trayHeight, trayLook);
    package.addFrame(id + "_choice.png", signSize, signSize, "sign");
    // Queued before the sheet is written below, like the steam, which appears only in the small
    // layouts made by writeWork.
    addGoods(item, package, 1);
    const Json* const more = item.entry.find("shows"); // what parts beside it let it make
    if (more)
        addGoods(more->at("materials"), more->at("products"), package, 1);

    Json keys = usualKeys();
    // A faint breath of two percent for as long as the machine works. It ends at the scale it
    // began with, so the loop has no jump.
    keys.set("start",
             Json::object({{"scale", Json::list({Json::list({0.0, point(1, 1)}), Json::list({0.25, point(1.02, 0.98)}),
                                                 Json::list({0.5, point(1, 1)})})}}));
    keys.set("finish", sway());
    Json sequences = usualSequences();
    sequences.add(sequence("start", 0.5, true));
    sequences.add(sequence("finish", 0.5));
    const Json body = Json::object(
        {{"kind", "sprite"}, {"picture", id + "_body.png"}, {"position", package.middle()}, {"keys", keys}});
    // The body has to stay the first child: everything else is drawn over it, and makeThemes finds
    // it by that place.
    Json children = Json::list({body});
    children.merge(makePlaces(item, package));

    package.addFrame(id + "_steam.png", goodsSize, goodsSize * 2 / 3, "cloud");
    package.writeSheet(id);
    package.writeLayout(id, children, sequences);
    // The themes get the same children and sequences. Their layouts still show baskets, tray and
    // goods by the names of this package's frames, so all of these have to be added before.
    makeThemes(item, package, children, sequences);
    writeWork(item.record.at("raw_material"), item.record.at("product"), package);
    if (more)
        writeWork(more->at("materials"), more->at("products"), package);
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
    makeNeighborPicture(item, package);
}

/// A theme changes the machine's body, which is the first child of its layout.
void ItemFiles::makeThemes(const ItemSource& item, const Package& package, const Json& children,
                           const Json& sequences) const
{
    const Json* const themes = item.entry.find("themes");
    // Without themes this runs over an empty list. The conditional makes a temporary one, which
    // lives as long as the loop does.
    for (const auto& [theme, look] : themes ? themes->members() : std::vector<Json::Member>())
    {
        Package themed(package, theme);
        const std::string body = themed.id + "_body.png";
        themed.addFrame(body, look.toText());
        themed.writeSheet(themed.id);
        Json parts = Json::list();
        // Each child is copied, because the plain machine's list must stay as it is for the next
        // theme.
        for (Json part : children.items())
        {
            // No part has been added yet, so this is the first child, the body. It gets the new
            // picture, and the others go over unchanged.
            if (parts.items().empty())
                part.set("picture", body);
            parts.add(part);
        }
        themed.writeLayout(themed.id, parts, sequences);
        themed.pack();
    }
}

/// What is added to a machine. "shows" in the entry lists the goods that may lie in it: materials and products. Alone
/// on the farm it is the thing itself; beside a machine it has a tray, and with materials a place for them.
void ItemFiles::makeMachinePart(const ItemSource& item) const
{
    Package package(*this, item);
    const std::string id = package.id;
    package.addFrame(id + "_body.png", package.look("thing $"));
    // The node "areaNormal" holds the thing as it stands alone. "areaOutput", added further down,
    // holds what it has beside a machine.
    Json children = Json::list({Json::object(
        {{"member", "areaNormal"},
         {"size", point(package.width, package.height)},
         {"children", Json::list({Json::object(
                          {{"kind", "sprite"}, {"picture", id + "_body.png"}, {"position", package.middle()}})})}})});
    if (item.entry.has("shows"))
    {
        const Json& goods = item.entry.at("shows");
        // Either list may be missing from "shows". An empty one in its place lets addGoods and the
        // loops below run without a special case.
        const auto listed = [&goods](const char* name) { return goods.has(name) ? goods.at(name) : Json::list(); };
        package.addFrame(id + "_tray.png", trayWidth, trayHeight, trayLook);
        package.addFrame(id + "_place.png", basketSize, basketSize, "emoji 🧺");
        const Json products = listed("products");
        addGoods(listed("materials"), products, package, 1);
        for (const Json& product : products.items())
            package.addPicture(product.toText() + ".png", 60, 60, "emoji " + m_findEmoji(product));
        const double front = package.groundHeight * 0.25;
        Json buttons = Json::list({Json::object({{"kind", "menuItem"},
                                                 {"member", "outputItemImage"},
                                                 {"selector", "onOutputClicked"},
                                                 {"picture", id + "_tray.png"},
                                                 {"position", point(package.width * 0.7, front)}})});
        Json areas = makeTrayPlaces(package.width * 0.7, front);
        // There is one place for materials at most, and its names are those of a machine's first
        // input. Without materials in the entry neither the button nor the node is made, though
        // the frame of the basket is in the sheet.
        if (goods.has("materials"))
        {
            const Json place = point(package.width * 0.15, front);
            buttons.add(Json::object({{"kind", "menuItem"},
                                      {"member", "input0ItemImage"},
                                      {"selector", "onInput0Clicked"},
                                      {"picture", id + "_place.png"},
                                      {"position", place}}));
            areas.add(Json::object({{"member", "input0Area"}, {"position", place}}));
        }
        Json parts = Json::list({Json::object({{"kind", "menu"}, {"children", buttons}})});
        parts.merge(areas);
        children.add(Json::object({{"member", "areaOutput"}, {"children", parts}}));
    }
    package.writeSheet(id);
    package.writeLayout(id, children, usualSequences());
    package.pack();
}

/// "slots" tell where parts stand, in tiles from the middle. "joint" gives what several of them look like together, by
/// their items. Without a look of its own it is ground that grows with its level.
void ItemFiles::makeBase(const ItemSource& item) const
{
    constexpr int mostLevels = 5;
    constexpr double slotSize = 60;
    Package package(*this, item);
    const std::string id = package.id;
    // Decides several things below: ground has five areas instead of a body, a board, and a small
    // picture of its own.
    const bool isGround = !item.entry.has("look");
    Json children = Json::list();
    if (!isGround)
    {
        package.addFrame(id + "_body.png", package.look("thing $"));
        children.add(Json::object({{"kind", "sprite"}, {"picture", id + "_body.png"}, {"position", package.middle()}}));
    }
    // The highest level is added first and so lies at the bottom, with level 1 on top. A base with
    // a look of its own skips the loop.
    for (int level = mostLevels; isGround && level > 0; --level)
        children.add(Json::object(
            {{"member", "area" + std::to_string(level)},
             {"position", package.middle()},
             {"children", Json::list({Json::object(
                              {{"kind", "sprite"}, {"picture", "MachineArea_" + std::to_string(level) + ".png"}})})}}));

    // What stands farther back is drawn first.
    struct Slot
    {
        int number;
        double x;
        double y;
    };
    std::vector<Slot> slots;
    // Slots are numbered from 1 in the order of the entry. The number is stored with each, because
    // the sorting below changes their order but not their names.
    for (const Json& place : item.entry.at("slots").items())
        slots.push_back({static_cast<int>(slots.size()) + 1, place.pair()[0].toDouble(), place.pair()[1].toDouble()});
    const auto placeOf = [&package](const Slot& slot)
    {
        // Turns tiles into pixels: one step along x goes right by tileWidth and down by
        // tileHeight, and one along y goes left and down. Slot 1, 1 is therefore straight below
        // the middle by 2 * tileHeight.
        return point(package.width / 2.0 + (slot.x - slot.y) * tileWidth,
                     package.groundHeight / 2.0 - (slot.x + slot.y) * tileHeight);
    };
    // The board stands at the first slot of the entry, so this has to come before the sorting.
    // Ground needs at least one slot for it.
    if (isGround)
        children.add(Json::object({{"member", "areaBoard"}, {"position", placeOf(slots.front())}}));
    // A smaller sum of x and y lies higher on the screen and thus farther back. Slots with equal
    // sums, such as 0, 0 and 1, -1, keep the order of the entry.
    std::stable_sort(slots.begin(), slots.end(),
                     [](const Slot& one, const Slot& other) { return one.x + one.y < other.x + other.y; });
    Json numbers = Json::list();
    for (const Slot& slot : slots)
    {
        children.add(Json::object({{"member", "child" + std::to_string(slot.number)},
                                   {"size", point(slotSize, slotSize)},
                                   {"anchor", point(0.5, 0)},
                                   {"position", placeOf(slot)}}));
        // A second set of nodes at the same positions, with the slot's number as the tag. They
        // hang on one node that is added after all parts, so what they show is drawn over them.
        numbers.add(Json::object({{"tag", slot.number}, {"position", placeOf(slot)}}));
    }
    // The joint look takes up the whole base instead of a slot. Its frame has to be queued before
    // the sheet is written, and its own layout follows after that, which is why the entry is asked
    // twice.
    if (const Json* const joint = item.entry.find("joint"))
    {
        children.add(Json::object({{"member", "child" + joint->at("slots").toText()},
                                   {"size", point(package.width, package.height)},
                                   {"anchor", point(0.5, 0.5)},
                                   {"position", package.middle()}}));
        package.addFrame(id + "_joint.png", joint->at("look").toText());
    }
    children.add(Json::object({{"member", "num_display"}, {"children", numbers}}));
    package.writeSheet(id);
    package.writeLayout(id, children, usualSequences());
    // This layout lies in the same package but is named after the items that make up the joint
    // look.
    if (const Json* const joint = item.entry.find("joint"))
        package.writeLayout(joint->at("items").toText(),
                            Json::list({Json::object({{"kind", "sprite"},
                                                      {"picture", id + "_joint.png"},
                                                      {"position", package.middle()},
                                                      {"keys", usualKeys()}})}),
                            usualSequences());
    if (isGround)
        package.addPicture("MachineArea_" + id + ".png", 60, 60, "emoji " + m_findEmoji(item.id));
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
}

/// For each material what the player sees of the work: steam. The sign tells what will come out.
void ItemFiles::writeWork(const Json& inputs, const Json& outputs, const Package& package) const
{
    // Only the materials of the first input count, paired with the products by position. If one
    // list is longer, its rest gets no layout: three materials and two products give two.
    const std::vector<Json>& materials = inputs.items().front().items();
    for (size_t recipe = 0; recipe < std::min(materials.size(), outputs.items().size()); ++recipe)
    {
        const double x = package.width * 0.5;
        const double roof = package.height * 0.62;
        // The steam drifts 12 to the right and 40 up within a second, from a point a little right
        // of the middle.
        const Json rise =
            Json::list({Json::list({0.0, point(x + 26, roof)}), Json::list({1.0, point(x + 38, roof + 40)})});
        // It fades in, reaches 220 at 0.3 seconds and is gone at the end, so the jump back to the
        // start of the loop can't be seen.
        const Json fade = Json::list({Json::list({0.0, 0}), Json::list({0.3, 220}), Json::list({1.0, 0})});
        package.writeLayout(
            package.id + "_" + materials[recipe].toText(),
            Json::list({Json::object(
                {{"kind", "sprite"},
                 {"picture", package.id + "_steam.png"},
                 {"opacity", 0},
                 {"keys", Json::object({{"start", Json::object({{"position", rise}, {"opacity", fade}})}})}})}),
            Json::list({sequence("start", 1, true)}));
    }
}

/// The frames in which a newer machine shows what lies in it.
void ItemFiles::addGoods(const ItemSource& item, Package& package, int scale) const
{
    // The goods of the item's own record. Those that the entry adds under "shows" go to the other
    // overload directly.
    addGoods(item.record.at("raw_material"), item.record.at("product"), package, scale);
}

void ItemFiles::addGoods(const Json& materials, const Json& products, Package& package, int scale) const
{
    // Every input has to be a list of materials here, even if it takes only one. Inputs are
    // numbered from 0 in the names, unlike the baskets of older machines.
    const std::vector<Json>& inputs = materials.items();
    for (size_t input = 0; input < inputs.size(); ++input)
        for (const Json& material : inputs[input].items())
            for (int place = 0; place < 3; ++place)
            {
                // Place 0 has no number, place 1 says "2" and place 2 says "3", so a pile of the
                // same material shows how many there are. The text grows with the scale: 14
                // becomes 28 at double size.
                const std::string count =
                    place == 0 ? "" : " + text \"" + std::to_string(place + 1) + "\" " + std::to_string(14 * scale);
                package.addFrame(package.id + "_input" + std::to_string(input) + "_" + material.toText() + "_" +
                                     std::to_string(place) + ".png",
                                 (goodsSize - 6) * scale, (goodsSize - 6) * scale,
                                 "emoji " + m_findEmoji(material) + count);
            }
    for (const Json& product : products.items())
        package.addFrame(package.id + "_output_" + product.toText() + ".png", goodsSize * scale, goodsSize * scale,
                         "emoji " + m_findEmoji(product));
}

/// The skeleton has slots where the other kind has nodes.
void ItemFiles::makeSkeletonMachine(const ItemSource& item) const
{
    Package package(*this, item);
    const std::string id = package.id;
    constexpr int scale = 2; // skeletons are shown at half their size
    // The sheet holds nothing but the goods, in double size: 48 pixels for materials and 60 for
    // products. The parts of the skeleton itself are separate files, listed in the atlas.
    addGoods(item, package, scale);
    package.writeSheet(id);

    const int width = package.width * scale;
    const int height = package.height * scale;
    Json slots = Json::list();
    Json skin = Json::object();
    std::string atlas;
    // Draws one part and enters it in three places that must agree: the atlas, the slots and the
    // skin. The attachment has the same name as its slot. Parts are drawn in the order in which
    // they are added.
    const auto add = [&](const std::string& slot, const std::string& look, int slotWidth, int slotHeight, double x,
                         double y, bool isSeen)
    {
        // The number of slots so far, so it has to be taken before the new one is added. The body
        // is "part0".
        const std::string region = "part" + std::to_string(slots.items().size());
        package.addPicture("spine/" + id + region + ".png", slotWidth, slotHeight, "@2 " + look);
        // Each picture is a page with one region that fills it, from 0, 0 to its full size.
        atlas += "picture: " + id + region + ".png\n" + region + ": 0, 0, " + std::to_string(slotWidth) + ", " +
                 std::to_string(slotHeight) + "\n";
        // Only the body hangs on the bone that the animations squeeze, so baskets, tray and sign
        // stand still. An opacity of 0 hides the places for products, whose slots are there only
        // to be filled.
        slots.add(Json::object({{"name", slot},
                                {"bone", slot == "body" ? "body" : "root"},
                                {"attachment", slot},
                                {"color", Json::list({255, 255, 255, isSeen ? 255 : 0})}}));
        skin.set(slot, Json::object({{slot, Json::object({{"region", region}, {"position", point(x, y)}})}}));
    };
    // Positions count from the middle of the lower edge, so the body's centre lies at half its
    // height. The root bone is lowered by the same half, which centres the whole.
    add("body", package.look(machineLook(item)), width, height, 0, height / 2.0, true);
    const int place = goodsSize * scale;
    const double front = (package.groundHeight * 0.3) * scale;
    const int inputs = static_cast<int>(item.record.at("raw_material").items().size());
    // With a doubled width of 400 the baskets stand at -128, -60 and 8: each is 60 wide with a gap
    // of 8.
    for (int input = 0; input < inputs; ++input)
        add(id + "_input" + std::to_string(input) + "Area", "emoji 🧺", place, place,
            -width * 0.32 + input * (place + 8), front, true);
    add(id + "_output_ground", trayLook, trayWidth * scale, trayHeight * scale, width * 0.24, front, true);
    for (int output = trayPlaces - 1; output >= 0; --output)
    {
        // Taken as it is, without half the size of the goods: parts of a skeleton are placed by
        // their centre, not by their corner as the nodes of a layout.
        const engine::Point middle = placeOnTray(output) * scale;
        add(id + "_output" + std::to_string(output) + "Area", "area white", place, place, width * 0.24 + middle.x,
            front + middle.y, false);
    }
    const engine::Point sign = package.sign(machineLook(item)) * scale;
    // The sign is measured from the left edge, so half the width is taken off to count from the
    // middle.
    add(id + "_optionArea", "sign", signSize * scale, signSize * scale, sign.x - width / 2.0, sign.y, true);
    package.writeText("spine/" + id + ".atlas", atlas);

    // Presses the body flat and wide at half time and lets it return. 0.05 gives 1.05 by 0.95,
    // around the foot, where the bone sits. With 0, as in "idle" and "uc", nothing moves, but the
    // animation exists and has a length.
    const auto squeeze = [](double duration, double amount)
    {
        const Json keys =
            Json::list({Json::list({0.0, point(1, 1)}), Json::list({duration / 2, point(1 + amount, 1 - amount)}),
                        Json::list({duration, point(1, 1)})});
        return Json::object({{"bones", Json::object({{"body", Json::object({{"scale", keys}})}})}});
    };
    package.writeText(
        "spine/" + id + ".json",
        Json::object({{"mix", 0.1},
                      {"bones", Json::list({Json::object({{"name", "root"}, {"position", point(0, -height / 2.0)}}),
                                            Json::object({{"name", "body"}, {"parent", "root"}})})},
                      {"slots", slots},
                      {"skins", Json::object({{"default", skin}})},
                      {"animations", Json::object({{"idle", squeeze(2, 0)},
                                                   {"uc", squeeze(0.5, 0)},
                                                   {"prepare", squeeze(0.4, 0.05)},
                                                   {"start", squeeze(0.5, 0.02)},
                                                   {"finish", squeeze(0.4, 0.06)},
                                                   {"upgrade", squeeze(0.6, 0.08)},
                                                   {"saodong1", squeeze(0.4, 0.05)}})}})
            .write());
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
    makeNeighborPicture(item, package);
}

/// Shows the building site as long as "prepare" or "uc" plays. Some buildings are known by other names than their
/// number: "sheet" and "layout" in the entry.
void ItemFiles::makeBuilding(const ItemSource& item) const
{
    Package package(*this, item);
    const std::string id = package.id;
    const std::string look =
        package.look(item.record.at("type").toText() == "buildings" ? "house stop paper $" : "thing $");
    package.addFrame(id + "_body.png", look);
    package.addFrame(id + "_incomplete.png", package.unfinishedLook());
    Json keys = usualKeys();
    // "prepare" and "uc" change the picture of this one sprite, so "idle" has to bring the body
    // back.
    keys.set("idle", keyOfPicture(id + "_body.png"));
    // Such a building isn't shown as a site by "prepare" but sways, and both "prepare" and "start"
    // take 3 seconds, the latter in a loop. The swaying itself ends after 0.5 seconds, so it rests
    // in between.
    const bool swaysNowAndThen = item.entry.get("sways", false);
    keys.set("prepare", swaysNowAndThen ? sway() : keyOfPicture(id + "_incomplete.png"));
    keys.set("click", sway());
    keys.set("uc", keyOfPicture(id + "_incomplete.png"));
    keys.set("idle_prepare", keyOfPicture(id + "_incomplete.png"));
    keys.set("start", sway());
    keys.set("work", sway()); // again and again, while a production house has something to make
    Json sequences = usualSequences(swaysNowAndThen ? 3 : 0.2);
    sequences.add(sequence("start", swaysNowAndThen ? 3 : 0.5, swaysNowAndThen));
    sequences.add(sequence("click", 0.5));
    // Longer than the 0.5 seconds of swaying, which leaves a pause of 1.5 seconds before the next
    // turn.
    sequences.add(sequence("work", 2));
    sequences.add(sequence("uc", 0.2));
    sequences.add(sequence("idle_prepare", 1, true));
    // Adds the frames of its products, or nothing if it has none. This and the butterfly's frames
    // have to come before the sheet.
    addTray(item, package);
    if (item.record.at("kind").toText() == "butterfly")
    {
        package.addFrame(id + "_animate1.png", goodsSize, goodsSize, "emoji 🦋");
        package.addFrame(id + "_animate2.png", goodsSize, goodsSize, "emoji 🦋 70");
    }
    Json children = Json::list({Json::object(
        {{"kind", "sprite"}, {"picture", id + "_body.png"}, {"position", package.middle()}, {"keys", keys}})});
    // makeParts queues frames as well, so it too has to run before the sheet is written. The parts
    // are the second child and are drawn over the body.
    if (const Json* const stages = item.entry.find("stages"))
        children.add(package.makeParts(*stages));
    package.writeSheet(item.entry.get("sheet", id.c_str()));
    package.writeLayout(item.entry.get("layout", id.c_str()), children, sequences);
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
    if (item.record.at("type").toText() == "animals") // a hive
        makeNeighborPicture(item, package);
}

/// Two pictures, of the building and of its site, and a third one of what it collects, if it does.
void ItemFiles::makeStillBuilding(const ItemSource& item) const
{
    const Package package(*this, item);
    // Named after the item that it collects and drawn with that item's emoji, not with the
    // building's.
    if (const Json* const collected = item.entry.find("collects"))
        package.addPicture(collected->toText() + ".png", 60, 60, "emoji " + m_findEmoji(*collected));
    package.addPicture(package.id + ".png", package.look("house stop paper $"));
    package.addPicture(package.id + "_uc.png", package.unfinishedLook());
    package.pack();
}

/// Two pictures, while it is open and while it is closed.
void ItemFiles::makeCafe(const ItemSource& item) const
{
    // The look of the closed house is taken from the entry as it stands, so a "$" in it isn't
    // replaced. The open one has a usual look to fall back on.
    const Package package(*this, item);
    package.addPicture(package.id + "_open.png", package.look("house dark paper $"));
    package.addPicture(package.id + "_close.png", item.entry.at("closed").toText());
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
}

/// A bubble over the table shows that a visitor may eat. It takes taps while it is there.
void ItemFiles::makeDishTable(const ItemSource& item) const
{
    constexpr int bubbleSize = 64;
    Package package(*this, item);
    const std::string id = package.id;
    package.addFrame(id + "_body.png", package.look("thing $"));
    package.addFrame(id + "_bubble.png", bubbleSize, bubbleSize, "round white wood + emoji 🍽️ 40");
    package.writeSheet(id);
    Json keys = usualKeys();
    keys.set("click", sway());
    keys.set("foodclick", sway());
    keys.set("foodidle", sway());
    // A single key at time 0, so the bubble appears or vanishes at once and stays that way until
    // another sequence says otherwise.
    const auto showBubble = [](bool isShown) {
        return Json::object({{"visible", Json::list({Json::list({0.0, isShown})})}});
    };
    // Centred on the upper edge of the table and hidden at first. "paopao" shows it, and
    // "paopaoclose" or a return to "idle" hides it. Other sequences have no key for it and leave
    // it as it is.
    const Json bubble = Json::object({{"kind", "menuItem"},
                                      {"member", "bubble"},
                                      {"selector", "onBubbleTouched"},
                                      {"picture", id + "_bubble.png"},
                                      {"visible", false},
                                      {"position", point(package.width / 2.0, package.height)},
                                      {"keys", Json::object({{"idle", showBubble(false)},
                                                             {"paopao", showBubble(true)},
                                                             {"paopaoclose", showBubble(false)}})}});
    Json sequences = usualSequences();
    // The same names as in the keys above. Those of the bubble move nothing on the table, and
    // those of the table nothing on the bubble.
    for (const char* const name : {"click", "foodclick", "foodidle", "paopao", "paopaoclose"})
        sequences.add(sequence(name, 0.5));
    package.writeLayout(
        id,
        Json::list(
            {Json::object(
                 {{"kind", "sprite"}, {"picture", id + "_body.png"}, {"position", package.middle()}, {"keys", keys}}),
             Json::object({{"kind", "menu"}, {"children", Json::list({bubble})}})}),
        sequences);
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
}

void ItemFiles::makeStorehouse(const ItemSource& item) const
{
    constexpr int islandWarehouse = 30006;
    Package package(*this, item);
    // The sheet has the same name for every storehouse, but for this item the frames in it begin
    // with its number: "30006_wh_warehouse.png". Other storehouses have "wh_warehouse.png".
    const std::string prefix = item.id == islandWarehouse ? package.id + "_" : "";
    package.addFrame(prefix + "wh_warehouse.png", package.look("house stop paper $"));
    package.addFrame(prefix + "wh_warehouse_semi.png", package.unfinishedLook());
    package.writeSheet("warehouseGround");
    package.pack();
}

/// One layer behind the plants and one before them, each with its looks as a building site, closed and open.
void ItemFiles::makeGreenhouse(const ItemSource& item) const
{
    Package package(*this, item);
    const std::string id = package.id;
    package.addFrame(id + "_site.png", package.unfinishedLook());
    package.addFrame(id + "_closed.png", "greenhouse");
    package.addFrame(id + "_floor.png", "ground #cfe6c8 + glasspots 🪴");
    package.addFrame(id + "_front.png", "glassfront");
    package.addFrame(id + "_back.png", "ground #cfe6c8 + glassback + glasspots 🪴");
    package.writeSheet(id);
    // Makes one layout whose children are tagged 0, 1 and 2 for site, closed and open. Both layers
    // show frames of the one sheet written above.
    const auto layer = [&](const std::string& name, const std::vector<std::string>& pictures)
    {
        Json children = Json::list();
        for (int tag = 0; tag < static_cast<int>(pictures.size()); ++tag)
        {
            Json child = Json::object({{"tag", tag}, {"position", package.middle()}});
            // An empty name still makes a node, only without a picture, so the tags after it don't
            // shift. The back layer has nothing to show for the site, yet its closed look is tag 1
            // as in the front layer.
            if (!pictures[static_cast<size_t>(tag)].empty())
            {
                child.set("kind", "sprite");
                child.set("picture", id + pictures[static_cast<size_t>(tag)]);
            }
            children.add(child);
        }
        package.writeLayout(name, children, usualSequences());
    };
    layer(id, {"_site.png", "_closed.png", "_front.png"});
    layer(id + "_back", {"", "_floor.png", "_back.png"});
    package.pack();
}

/// It sits in front of its park behind some leaves, and a tap lets it fly off and back.
void ItemFiles::addBird(Package& package)
{
    constexpr int size = 56;
    // The space at the end is needed, since the number that sets the size follows directly.
    const std::string bird = "emoji 🐦 ";
    package.addFrame(package.id + "_2.png", size, size, bird + "80");
    package.addFrame(package.id + "_3.png", size, size / 2, "emoji 🌿");
    int picture = 0;
    // Ten frames, "_1_1" to "_1_10": the bird shrinks from 90 to 30 as it flies off and grows back
    // in the same steps.
    for (const int share : {90, 75, 60, 45, 30, 30, 45, 60, 75, 90})
        package.addFrame(package.id + "_1_" + std::to_string(++picture) + ".png", size, size,
                         bird + std::to_string(share));
}

void ItemFiles::makeDecoration(const ItemSource& item) const
{
    constexpr int birdPark = 40067;
    Package package(*this, item);
    package.addFrame(package.id + "_1.png", package.look("thing $"));
    // The bird's frames join the decoration's own in the sheet "texture", so they are added before
    // it is written.
    if (item.id == birdPark)
        addBird(package);
    package.writeSheet("texture");
    package.addPicture("incomplete.png", package.unfinishedLook());
    package.pack();
}

void ItemFiles::makeRoad(const ItemSource& item) const
{
    // Both pictures have a fixed size, whatever tiles the item covers, and share one look: the
    // surface is square and the edge a strip a quarter as high.
    const Package package(*this, item);
    package.addPicture(package.id + "_base.png", 64, 64, package.look("area sand"));
    package.addPicture(package.id + "_edge.png", 64, 16, package.look("area sand"));
    package.pack();
}

void ItemFiles::makeAide(const ItemSource& item) const
{
    const Package package(*this, item);
    package.addPicture("1.png", package.look("thing $"));
    package.pack();
}

/// Shakes until the player opens it. What is in it shows on an inner node and comes out.
void ItemFiles::makeLuckyBox(const ItemSource& item) const
{
    constexpr int boxSize = 200;
    constexpr int raysSize = 480;
    constexpr int rewardSize = 80;
    constexpr double shadeSize = 4000; // covers every screen
    Package package(*this, item);
    package.addFrame(package.id + "_box.png", boxSize, boxSize, package.look("emoji $"));
    package.addFrame(package.id + "_rays.png", raysSize, raysSize, package.look("rays gold"));
    package.writeSheet(package.id);

    // Two keys, from one size to another, equal in width and height. The seconds should match the
    // length of the sequence that plays them.
    const auto scales = [](double first, double last, double seconds) {
        return Json::list({Json::list({0.0, point(first, first)}), Json::list({seconds, point(last, last)})});
    };
    const auto shown = [](bool isShown) { return Json::list({Json::list({0.0, isShown})}); };
    // The box grows from a tenth to full size within the 0.3 seconds of "start", sways during
    // "loading", shrinks within the 0.5 seconds of "open" and is hidden by "finish".
    const Json boxKeys = Json::object({{"start", Json::object({{"scale", scales(0.1, 1, 0.3)}})},
                                       {"loading", sway()},
                                       {"open", Json::object({{"scale", scales(1, 0.1, 0.5)}})},
                                       {"finish", Json::object({{"visible", shown(false)}})}});
    // The reward grows to twice its size while the box shrinks. "finish" states visibility and
    // size again, so that they hold even if that sequence plays by itself.
    const Json rewardKeys =
        Json::object({{"open", Json::object({{"visible", shown(true)}, {"scale", scales(0.1, 2, 0.5)}})},
                      {"finish", Json::object({{"visible", shown(true)}, {"scale", scales(2, 2, 0.5)}})}});
    const Json box = Json::object({{"kind", "sprite"}, {"picture", package.id + "_box.png"}, {"keys", boxKeys}});
    // Hidden until "open". The anchor in its middle lets it grow evenly to all sides, and an 80
    // wide node ends up 160 wide. Its tag is 1 inside a parent whose tag is 1 as well.
    const Json reward = Json::object({{"tag", 1},
                                      {"size", point(rewardSize, rewardSize)},
                                      {"anchor", point(0.5, 0.5)},
                                      {"visible", false},
                                      {"keys", rewardKeys}});
    // Placed by its corner, so half its size is taken off to centre it on the node around it.
    // Shade and rays are on a node that comes before that of the box, and so lie behind it.
    const Json shade = Json::object({{"kind", "colorLayer"},
                                     {"color", Json::list({0, 0, 0})},
                                     {"opacity", 190},
                                     {"size", point(shadeSize, shadeSize)},
                                     {"position", point(-shadeSize / 2, -shadeSize / 2)}});
    const Json rays = Json::object({{"kind", "sprite"}, {"picture", package.id + "_rays.png"}, {"opacity", 150}});
    package.writeLayout(
        package.id,
        Json::list(
            {Json::object({{"position", package.middle()}, {"children", Json::list({shade, rays})}}),
             Json::object({{"tag", 1}, {"position", package.middle()}, {"children", Json::list({box, reward})}})}),
        Json::list({sequence("start", 0.3), sequence("loading", 1), sequence("open", 0.5), sequence("finish", 1)}));
    package.pack();
}
