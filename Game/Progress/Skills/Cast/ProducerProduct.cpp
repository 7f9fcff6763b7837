/*
 * Tries both machine classes in turn; a null pointer or an object of neither class fails both
 * casts and gives -1.
 */
#include "Game/Progress/Skills/Cast/ProducerProduct.h"

#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"

#include <cstdlib>

int getProducerProduct(AreaBase* producer)
{
    if (const auto* const machine = dynamic_cast<NewMachine*>(producer))
        return machine->getOptionProductId();
    if (const auto* const maker = dynamic_cast<MakerUI*>(producer))
        return std::atoi(maker->getCurrentOutputId().c_str());
    return -1;
}
