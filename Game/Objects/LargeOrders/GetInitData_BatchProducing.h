/*
 * Turns one section of data into the batch production context through a single static call,
 * parse(), which runs the protected steps in order.
 */
#pragma once

namespace Zentik
{
class IDataObject;
}
class CBatchProducingState;

/// Reads the running batches and the batch sizes.
class GetInitData_BatchProducing
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseBatchProducingStateList(Zentik::IDataObject* batches);
    // The result is autoreleased: whoever wants it longer must hold a reference.
    static CBatchProducingState* createBatchProducingState(Zentik::IDataObject* batch);
    static void parseBatchProducingLevelupConfig(Zentik::IDataObject* config);
    static void parseBatchProducingLevelupData(Zentik::IDataObject* data);
};
