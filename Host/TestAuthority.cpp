/*
 * Makes an authority with a self-signed certificate and one server certificate signed by it, and
 * loads the latter into a TLS server context. The constructor works in a fixed order: the
 * authority must exist before it can sign, and the server's certificate before the context can use
 * it. certify() builds both certificates, extend() adds their extensions, and expect() turns a
 * failed step into an exception.
 */
#include "Host/TestAuthority.h"

#include <openssl/bio.h>
#include <openssl/ec.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>

#include <filesystem>
#include <memory>
#include <stdexcept>

namespace
{
// Makes a unique_ptr deleter from an OpenSSL free function. As the function is a template
// argument, the pointer stays as small as a plain one.
template <auto free> struct Free
{
    template <class T> void operator()(T* object) const { free(object); }
};
using Key = std::unique_ptr<EVP_PKEY, Free<EVP_PKEY_free>>;
using Certificate = std::unique_ptr<X509, Free<X509_free>>;
using File = std::unique_ptr<BIO, Free<BIO_free>>;

void expect(bool succeeded)
{
    if (!succeeded)
        throw std::runtime_error("no certificates for the server");
}

void extend(X509* certificate, X509* issuer, int what, const char* value)
{
    X509V3_CTX context;
    X509V3_set_ctx(&context, issuer, certificate, nullptr, nullptr, 0);
    X509_EXTENSION* const extension = X509V3_EXT_conf_nid(nullptr, &context, what, value);
    expect(extension && X509_add_ext(certificate, extension, -1));
    // X509_add_ext() has stored a copy, so this one is still ours to free.
    X509_EXTENSION_free(extension);
}

// Without an issuer the certificate names itself as issuer; the caller then passes the same key
// twice, which makes it self-signed.
Certificate certify(const char* name, EVP_PKEY* key, X509* issuer, EVP_PKEY* issuerKey)
{
    constexpr long day = 24 * 60 * 60;
    Certificate certificate(X509_new());
    // Versions count from zero: 2 means X.509 v3, which extensions require.
    X509_set_version(certificate.get(), 2);
    // Serial numbers must differ within one issuer: 1 for the authority itself, 2 for its server.
    ASN1_INTEGER_set(X509_get_serialNumber(certificate.get()), issuer ? 2 : 1);
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -day);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 365 * day);
    X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate.get()), "CN", MBSTRING_ASC,
                               reinterpret_cast<const unsigned char*>(name), -1, -1, 0);
    X509* const from = issuer ? issuer : certificate.get();
    X509_set_issuer_name(certificate.get(), X509_get_subject_name(from));
    X509_set_pubkey(certificate.get(), key);
    extend(certificate.get(), from, NID_basic_constraints, issuer ? "CA:FALSE" : "critical,CA:TRUE");
    if (issuer)
        extend(certificate.get(), from, NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1");
    // Signing comes last, because the signature covers all the fields set above.
    expect(X509_sign(certificate.get(), issuerKey, EVP_sha256()));
    return certificate;
}
}

TestAuthority::TestAuthority(const std::string& file)
{
    const Key key(EVP_EC_gen("P-256"));
    const std::string name = std::filesystem::path(file).stem(); // clients tell authorities apart by it
    const Certificate certificate = certify(name.c_str(), key.get(), nullptr, key.get());
    const File out(BIO_new_file(file.c_str(), "w"));
    expect(out && PEM_write_bio_X509(out.get(), certificate.get()));

    const Key serverKey(EVP_EC_gen("P-256"));
    const Certificate server = certify("Meadowrun game server", serverKey.get(), certificate.get(), key.get());
    m_context = SSL_CTX_new(TLS_server_method());
    // The context takes its own references to the certificate and the key, so the local pointers
    // may release theirs.
    expect(m_context && SSL_CTX_use_certificate(m_context, server.get()) &&
           SSL_CTX_use_PrivateKey(m_context, serverKey.get()));
}

TestAuthority::~TestAuthority()
{
    SSL_CTX_free(m_context);
}
