/*
 * Turns a square plan of letters into an isometric map and a picture for each kind of ground. The
 * plan is checked first. Then each kind in turn gets its picture, a tileset and one layer for each
 * diagonal it lies on, and the map is written at the end. A running tile number ties these
 * together: it names the picture, is the tileset's first id, and fills the cells of the layers.
 */
#include "Tools/ContentBuilder/Ground.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Pictures.h"

#include <sstream>

namespace
{
/// A layer holds the pieces of one kind on one diagonal of the plan, as a row of tiles: every other one lies on a
/// piece. Empty when there are none.
std::string writeDiagonal(int diagonal, const std::vector<std::string>& plan, char letter, int tile)
{
    const int side = static_cast<int>(plan.size());
    std::ostringstream tiles;
    bool isEmpty = true;
    for (int column = 0; column <= diagonal; ++column)
    {
        // With 3 rows, diagonal 0 is the near left corner (row 2, column 0), and diagonal 2 runs
        // from row 0, column 0 to row 2, column 2. Longer diagonals leave the plan at both ends,
        // where the row is negative or the column too large.
        const int row = side - 1 - (diagonal - column); // the plan begins at the far edge
        const bool isPiece = row >= 0 && column < side && plan[size_t(row)][size_t(column)] == letter;
        // The 0 between two pieces makes 2 * diagonal + 1 cells: diagonal 2 gives three pieces and
        // two gaps, so 5.
        tiles << (column ? ",0," : "") << (isPiece ? tile : 0);
        isEmpty = isEmpty && !isPiece;
    }
    std::ostringstream layer;
    layer << "<layer name=\"" << diagonal << letter << "\" width=\"" << 2 * diagonal + 1
          << "\" height=\"1\"><data encoding=\"csv\">" << tiles.str() << "</data></layer>\n";
    return isEmpty ? "" : layer.str();
}
}

void writeGround(const Json& ground, const Pictures& pictures, const std::filesystem::path& map)
{
    const Json& pieces = ground.at("pieces");
    std::vector<std::string> plan;
    for (const Json& row : ground.at("plan").items())
    {
        plan.push_back(row.toText());
        // writeDiagonal takes the number of rows as the limit for columns too, so a shorter row
        // would be read past its end.
        if (plan.back().size() != ground.at("plan").items().size())
            row.fail("the plan must have as many columns as rows");
        for (const char letter : plan.back())
            if (!pieces.has({letter}))
                row.fail(std::string("there is no piece \"") + letter + "\"");
    }

    const std::string width = ground.at("size").pair()[0].toText();
    const std::string height = ground.at("size").pair()[1].toText();
    const std::string size = width + "x" + height + " ";
    const Json* const ownNames = ground.find("pictures");
    const std::string names = ownNames ? ownNames->toText() : "ground_#.pkmz";
    // The usual name has a #, so this can only fail for a name from the entry, and ownNames isn't
    // null here.
    if (names.find('#') == names.npos)
        ownNames->fail("the pictures have no # for their numbers");
    // Works on a copy, so the # is still there for the next number: "2" gives "ground_2.pkmz", and
    // "m2", the moving water of the same piece, gives "ground_m2.pkmz".
    const auto fileOf = [&names](const std::string& number)
    { return std::string(names).replace(names.find('#'), 1, number); };
    const std::string tileSize = " tilewidth=\"" + width + "\" tileheight=\"" + height + "\"";
    std::ostringstream tilesets;
    std::string layers;
    int tile = 0;
    for (const auto& [letter, look] : pieces.members())
    {
        // Counts from 1, because 0 stands for an empty cell in the layers. A piece that the plan
        // doesn't use still takes a number and gets its picture.
        ++tile;
        const std::string number = std::to_string(tile);
        pictures.writePicture(map.parent_path() / fileOf(number), size + look.toText(), look.where());
        const Json* const waves = ground.find("waves");
        if (waves && waves->has(letter))
            pictures.writePicture(map.parent_path() / fileOf("m" + number), size + waves->at(letter).toText(),
                                  waves->where());
        tilesets << "<tileset firstgid=\"" << tile << "\" name=\"" << letter << "\"" << tileSize << "><image source=\""
                 << fileOf(number) << "\" width=\"" << width << "\" height=\"" << height << "\"/></tileset>\n";
        // A plan of 3 rows has 5 diagonals, 0 to 4. All layers of one kind come before those of
        // the next.
        for (size_t diagonal = 0; diagonal < 2 * plan.size() - 1; ++diagonal)
            layers += writeDiagonal(int(diagonal), plan, letter[0], tile);
    }
    writeFile(map, "<map orientation=\"isometric\" width=\"" + std::to_string(plan.size()) + "\" height=\"" +
                       std::to_string(plan.size() - 1) + "\"" + tileSize + ">\n" + tilesets.str() + layers +
                       "</map>\n");
}
