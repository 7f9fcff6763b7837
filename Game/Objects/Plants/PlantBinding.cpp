/*
 * Makes Plant, Seed and Tree known to scripts under the module name Game. The work is done while
 * the three static objects are constructed, so nothing has to call this code. Each chain names the
 * class and its base, then pairs a script name with a member function. The quoted names are the
 * interface for scripts: a method renamed in C++ must keep its string here.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/Tree.h"

using engine::overload;
using engine::ScriptClass;

// Statics of one file are constructed from top to bottom, so Plant is registered before Seed and
// Tree, which name it as their base. The three int parameters pick Plant's own randomDrop() among
// the overloads it takes over from AreaBase.
static const auto plant = ScriptClass<Plant, AreaBase>("Game", "Plant")
                              .method("isMatured", &Plant::isMatured)
                              .method("growByPercent", &Plant::growByPercent)
                              .method("randomDrop", overload<int, int, int>(&Plant::randomDrop))
                              .method("cleanNeighborFertilizeData", &Plant::cleanNeighborFertilizeData)
                              .method("addWebParamsIfInGreenHouse", &Plant::addWebParamsIfInGreenHouse);

// fertilizeSeed stands here twice under one script name, once with a float and once without;
// overload picks the member function by its parameters.
static const auto seed = ScriptClass<Seed, Plant>("Game", "Seed")
                             .method("applySeed", &Seed::applySeed)
                             .method("applySprinkle", &Seed::applySprinkle)
                             .method("canAddSprinkler", &Seed::canAddSprinkler)
                             .method("isSeeded", &Seed::isSeeded)
                             .method("createStarSprite", &Seed::createStarSprite)
                             .method("fertilizeSeed", overload<float>(&Seed::fertilizeSeed))
                             .method("fertilizeSeed", overload<>(&Seed::fertilizeSeed))
                             .method("performFertilizeSeed", &Seed::performFertilizeSeed)
                             .method("changePercentageAndState", &Seed::changePercentageAndState, 0)
                             .method("afterFertilize", &Seed::afterFertilize, 0)
                             .method("playFertilizingAnimation", &Seed::playFertilizingAnimation)
                             .method("preHarvestCrop", &Seed::preHarvestCrop)
                             .method("harvestCrop", &Seed::harvestCrop)
                             .method("performDuzovazereHarvest", &Seed::performDuzovazereHarvest)
                             .method("preInput", &Seed::preInput)
                             .method("postInput", &Seed::postInput)
                             .method("updateProgressBarPosition", &Seed::updateProgressBarPosition, 0);

// As with fertilizeSeed, both forms of waterTree share one name. Methods registered for Plant,
// such as growByPercent, aren't repeated here because Plant is given as the base.
static const auto tree = ScriptClass<Tree, Plant>("Game", "Tree")
                             .method("changePercentageAndState", &Tree::changePercentageAndState, 0)
                             .method("grow", &Tree::grow, 0)
                             .method("harvestTree", &Tree::harvestTree)
                             .method("waterTree", overload<float>(&Tree::waterTree))
                             .method("waterTree", overload<>(&Tree::waterTree))
                             .method("performDuzovazerePick", &Tree::performDuzovazerePick)
                             .method("preInput", &Tree::preInput)
                             .method("postInput", &Tree::postInput)
                             .method("playFertilizingAnimation", &Tree::playFertilizingAnimation)
                             .method("updateProgressBarPosition", &Tree::updateProgressBarPosition, 0)
                             .method("createStarSprite", &Tree::createStarSprite)
                             .method("getCurrentStateImagePath", &Tree::getCurrentStateImagePath);
