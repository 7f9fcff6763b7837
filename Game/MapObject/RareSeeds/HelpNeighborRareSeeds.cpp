/*
 * Builds the request on a default-constructed CWebService and reads neither argument.
 */
#include "Game/MapObject/RareSeeds/HelpNeighborRareSeeds.h"

#include "Engine/Platform/NotBuiltYet.h"

HelpNeighborRareSeeds::HelpNeighborRareSeeds(const std::string&, int)
{
    NOT_BUILT_YET;
}
