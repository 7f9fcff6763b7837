/*
 * Builds echo requests of 64 bytes and checks replies by length, type, code and checksum. Both
 * directions use the same checksum function, run over the packet with its checksum field set to
 * zero. The sequence and identifier of a reply aren't compared.
 */
#include "Library/Net/Ping/QMIcmpDiagnosisHelper.h"

#include <arpa/inet.h>
#include <netinet/ip_icmp.h>

#include <cstdint>
#include <cstring>
#include <string>

unsigned short QMIcmpDiagnosisHelper::in_cksumWithBuffer(const void* buffer, size_t size)
{
    const auto* const bytes = static_cast<const unsigned char*>(buffer);
    uint32_t sum = 0;
    for (size_t i = 0; i + 1 < size; i += 2)
    {
        uint16_t word;
        // Copied because the buffer may not be aligned for 16-bit reads.
        std::memcpy(&word, bytes + i, sizeof(word));
        sum += word;
    }
    if (size % 2)
        sum += bytes[size - 1];
    // Carries are added back into the low 16 bits, twice because the first fold can carry again:
    // 0x1FFFF becomes 0x10000, then 0x10001, whose low half 0x0001 is inverted to 0xFFFE.
    sum = (sum >> 16) + (sum & 0xFFFF);
    sum += sum >> 16;
    return static_cast<unsigned short>(~sum);
}

QMIcmpDiagnosisHelper::Packet QMIcmpDiagnosisHelper::constructPacketWithSeq(unsigned short sequence,
                                                                            unsigned short identifier)
{
    icmphdr header{};
    header.type = ICMP_ECHO;
    header.un.echo.id = htons(identifier);
    header.un.echo.sequence = htons(sequence);

    Packet packet;
    packet.fill('A');
    std::memcpy(packet.data(), &header, sizeof(header));
    header.checksum = in_cksumWithBuffer(packet.data(), packet.size());
    // The first copy went in with a zero checksum to be summed; this one puts the result in.
    std::memcpy(packet.data(), &header, sizeof(header));
    return packet;
}

bool QMIcmpDiagnosisHelper::isValidPingResponseWithBuffer(const char* buffer, size_t length)
{
    // This also makes sure that there is a whole header to copy.
    if (length < packetSize)
        return false;
    icmphdr header;
    std::memcpy(&header, buffer, sizeof(header));
    std::string unsummed(buffer, length);
    std::memset(&unsummed[offsetof(icmphdr, checksum)], 0, sizeof(header.checksum));
    return header.type == ICMP_ECHOREPLY && header.code == 0 &&
           header.checksum == in_cksumWithBuffer(unsummed.data(), length);
}
