#pragma once

namespace Zentik
{
class IDataObject;
}
class CollectReward;
class MapDropChance;

/// Reads what can drop by surprise, and the machines that collect it.
class GetInitData_CollectSurprise
{
public:
    /// The setting is a downloaded one, no section of the player's data.
    static void parseCollectSurprise(Zentik::IDataObject* setting);
    static void parseCollectMachine(Zentik::IDataObject* section);

protected:
    static void parseCollectSurpriseData(Zentik::IDataObject* surprise);
    static bool parseOneMachineCollectConfig(Zentik::IDataObject* machine, int machineId);
    static void parseMachineCollectChance(Zentik::IDataObject* chance, MapDropChance& out);
    static void parseMachineChanceMachine(Zentik::IDataObject* chance, MapDropChance& out);
    static void parseMachineChanceAnimal(Zentik::IDataObject* chance, MapDropChance& out);
    static void parseMachineChanceTree(Zentik::IDataObject* chance, MapDropChance& out);
    static void parseMachineChancePlant(Zentik::IDataObject* chance, MapDropChance& out);
    static bool parseMachineReward(Zentik::IDataObject* reward, CollectReward& out);
};
