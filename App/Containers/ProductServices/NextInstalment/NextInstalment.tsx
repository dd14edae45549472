import { View } from 'react-native';
import { ConfirmationPage } from '../../../Components/ConfirmationPage';
import { ReadState } from '../../../Components/ReadState';
import { ZynButton } from '../../../Components/ZynButton';
import { ZynList } from '../../../Components/ZynList';
import { ZynText } from '../../../Components/ZynText';
import { cmsText, useCms } from '../../../Services/content';
import { navigate } from '../../../Services/navigation';
import { HowItWorks } from '../HowItWorks';
import type { NextInstalmentParams } from '../params';
import type { ProductPageProps } from '../productPages';
import { ServicePage } from '../ServicePage';
import type { NextInstalmentPage } from './nextInstalmentPages';
import { RepaymentTypeChange } from './RepaymentTypeChange';
import { texts } from './texts';
import { useNextInstalment } from './useNextInstalment';
import type { Section, SectionId } from './useNextInstalment';
import { instalmentsOf, UsePage } from './UsePage';

/** Where each section's texts stand in the content document. */
const places: Record<SectionId, number> = { OCF: 3, PROMO: 1, REVOLVING: 2 };

/** What the next instalment is made of, down to the single purchase, and what can still be changed about it. */
export function NextInstalment(props: ProductPageProps<NextInstalmentPage, NextInstalmentParams>) {
  const { row, dossierNumber, params } = props;
  const flow = useNextInstalment(props);
  const { place, instalment, sections, back } = flow;
  const components = useCms(row.content);

  const helpAt = (position: number, explanation: string) => {
    const { title, subtitle, text } = components[position] ?? {};
    return (
      <HowItWorks
        light
        text={cmsText(subtitle, texts.help)}
        title={cmsText(title, texts.help)}
        explanation={cmsText(text, explanation)}
        page={row.page}
      />
    );
  };

  switch (place.page) {
    case 'done':
      return (
        <ConfirmationPage
          title={texts.change.done}
          button={{ text: texts.change.toInstalment, onPress: flow.leaveDone }}
        />
      );
    case 'change':
      return (
        <RepaymentTypeChange
          row={row}
          dossierNumber={dossierNumber}
          total={instalment.data?.composizioneRata?.totale}
          back={place.use ? texts.sections.OCF.title : texts.change.fromMovements}
          onBack={back}
          onCancel={() => flow.giveUpChange(place.use)}
          onDone={flow.endChange}
        />
      );
    case 'use':
      return <UsePage section={place.id} use={place.use} onBack={back} onModify={() => flow.beginChange(place.use)} />;
    case 'section': {
      const { id } = place;
      const { title, help } = texts.sections[id];
      const { rateModify } = row;
      const isRevolving = id === 'REVOLVING';
      return (
        <ServicePage
          title={cmsText(components[places[id]]?.title, title)}
          back={texts.title}
          onBack={back}
          help={!isRevolving && helpAt(places[id], help)}
          bottom={
            isRevolving &&
            rateModify && (
              <ZynButton
                buttonType="primary"
                text={texts.chooseInstalment}
                onPress={() => navigate(rateModify, { numeroPratica: dossierNumber, scadenza: params.scadenzaCarta })}
              />
            )
          }
        >
          <SectionParts
            section={sections.find((section) => section.id === id) ?? { id }}
            isChosen={!!rateModify}
            onOpen={flow.openUse}
          />
        </ServicePage>
      );
    }
    default:
      return (
        <ServicePage
          title={cmsText(components[0]?.title, texts.title)}
          back={texts.back}
          onBack={back}
          help={helpAt(0, texts.helpText)}
          bottom={
            flow.canSkip && (
              <ZynButton
                buttonType="primary"
                text={texts.skip}
                onPress={() =>
                  navigate('CreditCardSkipRate', {
                    dossierNumber,
                    scadenzaCarta: params.scadenzaCarta,
                    compRata: instalment.data,
                  })
                }
              />
            )
          }
        >
          <ReadState read={instalment}>
            {({ scadenzaRiferimento, composizioneRata: parts }) => (
              <View>
                <ZynList title={texts.title} date={scadenzaRiferimento?.time} amount={parts?.totale} />
                {sections.map(({ id, cents }) => (
                  <ZynList
                    key={id}
                    title={texts.sections[id].title}
                    amount={cents}
                    rightText={texts.details}
                    onPressLink={() => flow.openSection(id)}
                  />
                ))}
              </View>
            )}
          </ReadState>
        </ServicePage>
      );
  }
}

interface SectionPartsProps {
  section: Section;
  /** The customer has chosen the monthly amount, and can choose another one. */
  isChosen: boolean;
  onOpen: (id: SectionId, use: NonNullable<Section['uses']>[number]) => void;
}

function SectionParts({ section: { id, cents, uses }, isChosen, onOpen }: SectionPartsProps) {
  const { title, none } = texts.sections[id];
  if (id === 'REVOLVING') {
    return (
      <>
        <ZynList title={title} amount={cents} />
        {isChosen && <ZynText>{texts.revolvingText}</ZynText>}
      </>
    );
  }
  if (!cents) return <ZynText>{none}</ZynText>;
  return (
    <View>
      <ZynList title={title} amount={cents} />
      {uses?.map((use, index) => (
        <ZynList
          key={index}
          title={use.insegna ?? ''}
          date={use.dataFin?.time}
          description={id === 'PROMO' ? instalmentsOf(use) : undefined}
          amount={use.importoFin}
          rightText={texts.details}
          onPressLink={() => onOpen(id, use)}
        />
      ))}
    </View>
  );
}
