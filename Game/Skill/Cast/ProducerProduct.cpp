/*
 * Asks a NewMachine or a MakerUI for its current product, whose id the latter keeps as text;
 * anything else, null included, gives -1.
 */
#include "Game/Skill/Cast/ProducerProduct.h"

#include "Game/MapObject_Machine/MakerUI.h"
#include "Game/MapObject_NewMachine/NewMachine.h"

#include <cstdlib>

int getProducerProduct(AreaBase* producer)
{
    if (const auto* const machine = dynamic_cast<NewMachine*>(producer))
        return machine->getOptionProductId();
    if (const auto* const maker = dynamic_cast<MakerUI*>(producer))
        return std::atoi(maker->getCurrentOutputId().c_str());
    return -1;
}
