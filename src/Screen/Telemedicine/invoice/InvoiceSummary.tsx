/*
 * Sums up an invoice in up to three cards: its code, the patient, and the service with its price.
 * Everything about the patient and the kind of visit comes from the invoice's appointment, which
 * may be missing.
 */
import type { Invoice } from '../../../api/records/appointments';
import { Card } from '../../../Components/frame/Card';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { getColor } from '../../../utils/colors';
import { priceText } from '../../../utils/money';
import { ageText, genderLabel } from '../../Patients/records';
import { InfoLine, Value } from '../parts/InfoLine';
import { methodText, ONLINE } from '../records';

/** Who owes what, and for what. */
export const InvoiceSummary = ({ invoice: { code, price, appt } }: { invoice: Invoice }) => {
  const t = useText();
  const person = appt?.person;
  // A key for the text, not the text itself, so it is translated below only if there is one.
  const gender = genderLabel(person?.gender);

  // Without a person the patient's card is left out altogether. The service card stays even
  // without an appointment, because the price belongs to the invoice; the icon appears for online
  // visits only.
  return (
    <>
      <Card>
        <InfoLine text={t('InvoiceScreen.invoiceCode')}>
          <Value text={code} color="sub-main-color" />
        </InfoLine>
      </Card>
      {person ? (
        <Card tx="InvoiceScreen.customerInformation">
          <InfoLine icon={Images.INVOICE_BIRTH} text={ageText(person)} />
          <InfoLine icon={Images.INVOICE_GENDER} text={gender && t(gender)} />
          <InfoLine icon={Images.INVOICE_CONTACT} text={person.phone} />
          <InfoLine icon={Images.LOCATION} text={person.address} />
        </Card>
      ) : null}
      <Card tx="InvoiceScreen.serviceName">
        <InfoLine
          icon={appt?.method === ONLINE ? Images.ONLINE : undefined}
          tint={getColor('sub-main-color')}
          text={t(methodText(appt?.method))}
        >
          <Value text={priceText(price)} />
        </InfoLine>
      </Card>
    </>
  );
};
