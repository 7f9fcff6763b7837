#pragma once

#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Pictures.h"

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

class Packages;

// What a tile adds to the footprint of an object that stands on it, in points.
constexpr int tileWidth = 15;
constexpr int tileHeight = 7;

/// An item while its files are made.
struct ItemSource
{
    int id = 0;
    const Json& entry;  ///< what the feature says of it
    const Json& record; ///< and the catalogue
};

/// Draws what the game looks for at an item: its icon, and the package with all that stands on the map.
class ItemFiles
{
public:
    /// `findEmoji` gives the sign of any item: goods appear on what makes them.
    ItemFiles(const Pictures& pictures, Packages& packages, std::filesystem::path app,
              std::function<std::string(const Json& id)> findEmoji);

    void makeIcon(const ItemSource& item) const;

    // Each makes the pictures and layouts of one kind of items, and packs them unless they ship with the game.
    void makeSoil(const ItemSource& item) const;
    void makePicture(const ItemSource& item) const; ///< a single one
    void makeCrop(const ItemSource& item) const;
    void makeTree(const ItemSource& item) const;
    void makeWoodTree(const ItemSource& item) const;
    void makeRareTree(const ItemSource& item) const;
    void makeFriendTree(const ItemSource& item) const;
    void makeGemTree(const ItemSource& item) const;
    void makeSurpriseTree(const ItemSource& item) const;
    void makeOldMachine(const ItemSource& item) const; ///< and animals
    void makeMachine(const ItemSource& item) const;
    void makeMachinePart(const ItemSource& item) const;
    void makeBase(const ItemSource& item) const; ///< for machines, animals or decorations
    void makeSkeletonMachine(const ItemSource& item) const;
    void makeBuilding(const ItemSource& item) const; ///< and decorations that move
    void makeStillBuilding(const ItemSource& item) const;
    void makeCafe(const ItemSource& item) const;
    void makeDishTable(const ItemSource& item) const;
    void makeStorehouse(const ItemSource& item) const;
    void makeGreenhouse(const ItemSource& item) const;
    void makeDecoration(const ItemSource& item) const;
    void makeRoad(const ItemSource& item) const;
    void makeAide(const ItemSource& item) const;
    void makeLuckyBox(const ItemSource& item) const;

private:
    class Package;

    void makeThemes(const ItemSource& item, const Package& package, const Json& children, const Json& sequences) const;
    void makeNeighborPicture(const ItemSource& item, const Package& package) const;
    void addFlock(const ItemSource& item, Package& package, Json& parts, Json& animations) const;
    Json addBaskets(const ItemSource& item, Package& package) const;
    void addTray(const ItemSource& item, Package& package) const;
    static void addBird(Package& package);
    static Json makePlaces(const ItemSource& item, const Package& package);
    void addGoods(const ItemSource& item, Package& package, int scale) const;
    void addGoods(const Json& materials, const Json& products, Package& package, int scale) const;
    void writeWork(const Json& inputs, const Json& outputs, const Package& package) const;

    const Pictures& m_pictures;
    Packages& m_packages;
    const std::filesystem::path m_app;
    const std::function<std::string(const Json& id)> m_findEmoji;
};
